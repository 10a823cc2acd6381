using Orvat.Framework;

namespace Orvat.HollinOfUsko.Gui;

public interface IHudView
{
    HudViewType HudViewType { get; }
}

/// <summary>An icon of the HUD that others find by what it stands for.</summary>
public class HudView : Component, IHudView
{
    [Authored] private HudViewType _hudViewType = HudViewType.BattlePass;

    public HudViewType HudViewType => _hudViewType;
}

/// <summary>Something of the HUD that has a moment of its own before the player's eyes.</summary>
public interface IHudElementWithAnimation
{
    /// <param name="dataProvider">Holds the <see cref="Transform"/> of the place in whose middle the player looks.</param>
    Task PlayAnimationAsync(IDataProvider dataProvider, CancellationToken cancellation);
}

/// <summary>An icon that shows what a won level has added to it.</summary>
public interface IHudElementWithReplenishAnimation
{
    string Id { get; }

    void PlayReplenishAnimation();

    bool NeedShowReplenishAnimation();
}

/// <summary>A place with such icons.</summary>
public interface IHudElementsWithReplenishAnimationProvider
{
    IReadOnlyList<IHudElementWithReplenishAnimation> HudElementsWithReplenishAnimation { get; }

    bool IsVisible { get; }

    bool NeedShowAnyReplenishAnimation();
}
