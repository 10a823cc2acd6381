using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Questions about all templates of the content catalogue.</summary>
public interface IMatch3ItemsProvider
{
    List<BaseSlotContent> GetNotDynamicGridSizeContent();

    List<BaseSlotContent> GetDynamicGridSizeContent();

    List<BaseBlock> GetGridSizeBlockers();

    List<BaseBlock> GetImmortalBlocks();

    List<T> GetSlotContent<T>() where T : class;

    List<BaseChip> GetIngredientsChips();

    List<string> GetTargetsContent();

    ILiveContent? GetContentByName(string name);

    IEnumerable<Content.Item> GetContentItems();
}
