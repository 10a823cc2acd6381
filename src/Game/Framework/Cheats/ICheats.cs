using R3;

namespace Orvat.Framework.Cheats;

/// <summary>The testers' panel, to which every feature adds a page.</summary>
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

/// <summary>Holds the entries of one feature.</summary>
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
    string Path { get; }
}

public interface ISingleItem : IItem
{
    CheatViewType ViewType { get; }
}

public interface IGroupItem : IItem
{
    GroupViewType ViewType { get; }
}

/// <summary>The testers' panel is there.</summary>
public sealed record OnCheatsEnabledSignal;
