using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Somebody's stories below each other. It scrolls to the one that is being told.</summary>
public sealed class FactsContainer : FrameworkBehaviour<ISideCharacterQuestsViewsModule>
{
    [Inject] private IAssets _assets = null!;
    [Inject] private ISideCharactersQuestsOrderProvider _orderProvider = null!;
    [Inject] private SideCharacterQuestsResourcesProvider _resources = null!;

    /// <summary>Makes a <see cref="CharacterFactItem"/> for each.</summary>
    [Authored] private ContentFactory _container = null!;
    [Authored] private ScrollRectEnsureVisible _scroll = null!;

    private SideCharacterQuestsScrollViewProvider ScrollViewProvider => _assets.GetAsset(_resources.ScrollViewProvider)!;

    /// <summary>Who has no story yet, or isn't even known, has some that are still being written.</summary>
    public void InstantiateFacts(int characterId) => _container.SetData<CharacterFact>(
        _orderProvider.IsCharacterHasSideQuests(characterId)
            ? [.. _orderProvider.SideQuestsOrderByCharacters[characterId].Select(fact => new CharacterFact(characterId, fact.SideCharacterQuestId, fact.TriggerQuestId))]
            : [.. Enumerable.Repeat(new CharacterFact(characterId, "", 0), ScrollViewProvider.FakeFactsCount)]);

    /// <summary>From the first one, so that the player sees that there are others.</summary>
    public async Task ScrollToNearestActiveFactAsync(CancellationToken cancellation)
    {
        await Wait.Until(() => SceneObject.IsActive, cancellation);
        var facts = _container.Items!.OfType<CharacterFactItem>().ToList();
        if (cancellation.IsCancellationRequested || facts.Count == 0)
            return;
        // New ones have no places before the layouts ran.
        Canvas.UpdateAll();
        _container.Container.AnchoredPosition = Vector2.Zero;
        if (_container.Container.Size.Y <= ((RectTransform)_scroll.Transform).Size.Y)
            return;
        _scroll.MoveOnItem(Vector2.One, (RectTransform)(facts.Find(fact => fact.IsActive) ?? facts[0]).Transform);
    }
}
