using R3;

namespace Orvat.Framework.Cheats;

/// <summary>The debug panel, to which every module may add entries.</summary>
public interface ICheats : IModule
{
    ReactiveProperty<bool> IsWindowVisible { get; }

    ReactiveProperty<bool> IsCheatsButtonActive { get; }

    ReactiveProperty<bool> IsCheatsButtonVisible { get; }

    ReactiveProperty<bool> IsCheatsComponentsVisible { get; }

    void InvokeBindCheatPart(IBaseCheatsPart part);

    void InvokeUnbindCheatPart(IBaseCheatsPart part);

    void HideCheatsPanel();

    void RebuildCheatsPanelView();
}

/// <summary>Holds the debug entries of one module.</summary>
public interface IBaseCheatsPart
{
    /// <summary>Prepares the part each time its entries are about to be read.</summary>
    void Init();

    /// <summary>Awaited before <see cref="Init"/>.</summary>
    Task PreInitAsync();
}

/// <summary>What has a place in the panel's tree, given as names between slashes.</summary>
public interface IItem
{
    Guid Id { get; }

    string? Path { get; }
}

public interface ISingleItem : IItem
{
    CheatViewType ViewType { get; }
}

/// <summary>When the entries of a group are read.</summary>
public enum DataUpdateType
{
    OnInit = 0,
    OnRequest = 1,
}
