namespace Orvat.Framework.OrvatTween.Impl;

public enum TweenState
{
    Create = 0,
    Playing = 1,
    GoToEnd = 2,
    Pause = 3,
    Killed = 4,
}
