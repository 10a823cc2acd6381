/*
 * Walks the items of all content config parts and picks out those that a question asks for.
 * GetContentItems yields the entries, GetSlotContent loads each one and takes its component of the
 * wanted type, and the other list methods filter that result.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Searches the whole catalogue for those who check levels. Each question reads it anew.</summary>
public sealed class Math3ItemsProvider(IAssets assets, IMatch3ResourcesProvider resourcesProvider) : IMatch3ItemsProvider
{
    /// <summary>
    /// Content that has both interfaces counts as dynamic, and so appears only in
    /// GetDynamicGridSizeContent.
    /// </summary>
    public List<BaseSlotContent> GetNotDynamicGridSizeContent() =>
        GetSlotContent<BaseSlotContent>().FindAll(content => content is IItemGridSize and not IItemGridDynamicSize);

    public List<BaseSlotContent> GetDynamicGridSizeContent() =>
        GetSlotContent<BaseSlotContent>().FindAll(content => content is IItemGridDynamicSize);

    public List<BaseBlock> GetGridSizeBlockers() => GetSlotContent<BaseBlock>().FindAll(block => block is IItemGridSize);

    public List<BaseBlock> GetImmortalBlocks() => GetSlotContent<BaseBlock>().FindAll(block => block is not IDestroyable);

    /// <summary>
    /// An item that does not load or has no such component gives null, which OfType drops.
    /// </summary>
    public List<T> GetSlotContent<T>() where T : class =>
        [.. GetContentItems().Select(entry => entry.item.Load()?.GetComponent<T>()).OfType<T>()];

    public List<BaseChip> GetIngredientsChips() => GetSlotContent<BaseChip>().FindAll(chip => chip is IngredientChip);

    /// <summary>
    /// A target that two goals share is listed twice.
    /// </summary>
    public List<string> GetTargetsContent() =>
        [.. GetSlotContent<BaseLevelGoal>().SelectMany(goal => goal.GetTargetRelatedContent())];

    /// <summary>
    /// The search stops at the first entry of that name and loads only its item.
    /// </summary>
    public ILiveContent? GetContentByName(string name) =>
        GetContentItems().FirstOrDefault(entry => entry.Name == name)?.item.Load()?.GetComponent<ILiveContent>();

    /// <summary>
    /// Runs lazily: a part is fetched when the caller reaches it, and one without an asset is
    /// passed over.
    /// </summary>
    public IEnumerable<Content.Item> GetContentItems()
    {
        foreach (var reference in resourcesProvider.ContentConfigData.RefContentConfigParts)
            foreach (var entry in assets.GetAsset(reference)?.contentItems ?? [])
                yield return entry;
    }
}
