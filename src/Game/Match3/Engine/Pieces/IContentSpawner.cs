namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that spawns another.</summary>
public interface IContentSpawner
{
    BaseSlotContent? SpawnedContent { get; }
}
