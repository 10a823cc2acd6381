using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Windows have the screen for themselves, but for the one that ends the level.</summary>
public sealed class LevelPanelsHider(
    IViewStack viewStack, LevelPanels panels, Match3SceneSubmodule scene, IMatch3Module match3Module, IMatch3SessionInfoModule sessionInfoModule,
    LevelCelebration celebration)
    : IInitializable, IDisposable
{
    private IDisposable? _subscription;

    public void Initialize()
    {
        _subscription = viewStack.CurrentGuiItem.Skip(1).Subscribe(OnCurrentGuiItemChanged);
        scene.OnFinalBlastStart += OnFinalBlastStart;
    }

    public void Dispose()
    {
        _subscription?.Dispose();
        scene.OnFinalBlastStart -= OnFinalBlastStart;
    }

    /// <summary>The raccoon comes with the button on which it sits then.</summary>
    private void OnFinalBlastStart(ILevelSession? session)
    {
        if (viewStack.CurrentGuiItem.CurrentValue is null)
            panels.ShowBoosterPanel().Forget();
    }

    private void OnCurrentGuiItemChanged(IGuiItem? item)
    {
        if (scene.IsExitingFromLevel || sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is not { } rule || rule.Mode.CurrentValue == PlayingMode.YouLose
            || celebration.IsWindow(item))
            return;
        if (item is not null)
        {
            panels.HideBoosterPanel(false).Forget();
            panels.HideHudPanel(false).Forget();
        }
        else
        {
            // In a won level the board may still move, and nothing is where the boosters were.
            if (!match3Module.IsAllTargetsReached || scene.IsFinalBlastStarted)
                panels.ShowBoosterPanel().Forget();
            panels.ShowHudPanel().Forget();
        }
    }
}
