using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Deals all chips anew, once the player has said yes.</summary>
public sealed class ShufflerBoosterNode : BaseImpactNode
{
    [Inject] private Match3ResourcesProvider _match3ResourcesProvider = null!;
    [Inject] private IGui _gui = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Authored] private ShufflerDialog? _shufflerDialog = null;

    /// <summary>Between the start of the show and the new deal, in seconds.</summary>
    [Authored] private float _shuffleDelay = 0;

    private IView? _shufflerView;
    private CancellationTokenSource? _waitForWindows;

    public override void Cancel()
    {
        base.Cancel();
        StopWaiting();
        _shufflerDialog.OrNone()?.Hide();
    }

    protected override void ExecuteLogic()
    {
        StopWaiting();
        _waitForWindows = new CancellationTokenSource();
        ShowDialog(_waitForWindows.Token).Forget();
    }

    protected override void OnStart()
    {
        if (_shufflerDialog is null)
            Log.Exception(new InvalidOperationException("#ShufflerBoosterNode# _shufflerDialog is null"));
        else
            _shufflerDialog.OnShuffleClick += Shuffle;
    }

    protected override void OnDestroy()
    {
        StopWaiting();
        if (_shufflerDialog is not null)
            _shufflerDialog.OnShuffleClick -= Shuffle;
    }

    private async ValueTask ShowDialog(CancellationToken cancellation)
    {
        await Wait.While(() => _viewStack.CurrentGuiItem.CurrentValue is not null, cancellation);
        if (_sessionInfoModule.CurrentSessionInfo is { isPlaying: true } session && !session.IsCompleteTarget())
            _shufflerDialog?.Show();
    }

    private void StopWaiting()
    {
        _waitForWindows?.Cancel();
        _waitForWindows = null;
    }

    private void Shuffle()
    {
        _match3SceneSubmodule.InvokeBoosterUsed(BoosterId, Int2.Zero);
        // Unlike the button, the rule stays in sight until the level is over.
        var rule = _sessionInfoModule.CurrentSessionInfo!.rule!;
        rule.StartRoutine(ShuffleRoutine(rule));
    }

    /// <summary>No move that is begun or shown meanwhile would still be there afterwards.</summary>
    private IEnumerator ShuffleRoutine(LevelRule rule)
    {
        rule.AddInputLocker(rule);
        InvokePlayingStarted();
        ShowShuffleView();
        if (_shuffleDelay > 0)
            yield return new WaitForSecondsStable(_shuffleDelay);
        rule.RemoveInputLocker(rule);
        rule.ShuffleChipsByBooster();
    }

    private void ShowShuffleView()
    {
        if (_match3ResourcesProvider.ShufflerViewReference.AssetId.Length == 0)
            return;
        if (_shufflerView is not null)
            _gui.RemoveView(_shufflerView);
        _shufflerView = _gui.ShowView(_assets.GetAsset(_match3ResourcesProvider.ShufflerViewReference)!, (int)LayersId.Tutorial);
    }
}
