using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts how often the number of moves has changed, up to the final blast.</summary>
public sealed class UskoSwapsCounter : FrameworkBehaviour<Match3SceneSubmodule>
{
    private readonly SerialDisposable _movesSubscription = new();

    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    private Text _text = null!;
    private int _countSwaps;

    protected override void OnStart()
    {
        _text = SceneObject.RequireComponent<Text>();
        _match3SceneSubmodule.OnFinalBlastStart += StopCounting;
        if (_match3Module.LevelSession.Value is { } running)
            FollowSession(running);
        else
            _match3Module.LevelSession.Subscribe(FollowSession).AddTo(this);
    }

    protected override void OnDestroy()
    {
        _match3SceneSubmodule.OnFinalBlastStart -= StopCounting;
        _movesSubscription.Dispose();
    }

    private void FollowSession(ILevelSession? session)
    {
        if (session is not null)
            _movesSubscription.Disposable = session.Moves.Skip(1).Subscribe(_ => Show(_countSwaps + 1));
        Show(0);
    }

    private void Show(int count)
    {
        _countSwaps = count;
        _text.Value = $"{count}";
    }

    private void StopCounting(ILevelSession? session) => _movesSubscription.Disposable = null;
}
