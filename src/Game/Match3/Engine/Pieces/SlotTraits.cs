namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>What occupies a slot.</summary>
public interface ISlotContent
{
    Slot? ParentSlot { get; set; }
}

/// <summary>The usual kind of a family of contents.</summary>
public interface IDefault;

/// <summary>An ordinary content, which may make way for a bonus.</summary>
public interface IDefaultSlotContent
{
    bool CanBeSetInNewSlot(LevelDesign profile, SlotSettings slot);
}

/// <summary>A content to be set up from the level file, or without it when it is created during play.</summary>
public interface INeedToBeSetup
{
    void OnSetupByContentInfo(Slot slot, SlotContentData info);

    void OnSetup(Slot slot);
}

/// <summary>A content that needs the whole field before it is ready.</summary>
public interface IPostFieldInitialization
{
    /// <summary>Called once, when all slots of a new field stand.</summary>
    void PostFieldInitialize();
}

/// <summary>A cover of the slot from which grass may spread.</summary>
public interface ISlotCoverModifier
{
    bool CanProvideGrass { get; }
}

/// <summary>A content that lies over the block of a slot.</summary>
public interface IOverBlockContent
{
    bool IsFallingBlocker { get; }
}

/// <summary>A content that keeps its slot from being swapped.</summary>
public interface ISwapBlocker;

/// <summary>A block that passes the mark of its end on to the content below.</summary>
public interface IBlockerForProvideMarkedForDestroyInBottomContent;

/// <summary>A content whose end may lay carpet in its slot.</summary>
public interface ICarpetFillableContent
{
    bool CanFillSlotWithCarpet { get; }
}
