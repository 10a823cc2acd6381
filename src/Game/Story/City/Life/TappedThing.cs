using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.Impl;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Answers a finger with what content says, one thing after the other. Until that is over, further taps change nothing.</summary>
public sealed class TappedThing : Component, IPointerClick
{
    [Authored] private ActionSequence<IAction> _answer = new();

    public void OnPointerClick(PointerEvent what)
    {
        if (_answer.CurrentExecutingAction is null)
            _answer.OnComplete(() => { }).Execute();
    }
}

/// <summary>Moves something. Sounds and sparks may be part of that.</summary>
public sealed class TweenAction : IAction
{
    private Action? _completeHandler;

    public Transform Target { get; set; } = null!;

    public ITweenSequenceData? Tween { get; set; }

    /// <summary>In place of the other.</summary>
    public SubTweenData? Steps { get; set; }

    public IAction OnComplete(Action completeHandler)
    {
        _completeHandler = completeHandler;
        return this;
    }

    public void Execute() => (Steps?.CreateTweenSequence(Target) ?? Tween!.CreateTweenSequence(Target)).OnComplete(() => _completeHandler?.Invoke()).Play(0);
}
