using Orvat.Framework;

namespace Orvat.DeveVudodad.CutScenes;

/// <summary>Marks authored ids of the place where a cutscene starts.</summary>
public sealed class CutSceneStartPointIdAttribute(
    IdSortingType sortingType = IdSortingType.IndexAscending, Selector selector = Selector.DropDownControl) : IdAttribute(sortingType, selector);
