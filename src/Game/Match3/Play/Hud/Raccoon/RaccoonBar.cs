using Engine.Animation;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The bar that the player's bonuses fill. For a full one the raccoon shows a trick with its ball, and the bar begins anew.</summary>
public sealed class RaccoonBar : Component
{
    [Authored] private UskoRaccoonProgressCollector _collector = null!;
    [Authored] private ProgressBar _bar = null!;
    [Authored] private SkeletonGraphic _figure = null!;
    [Authored] private Transform _ball = null!;
    [Authored] private int _capacity = 8;
    [Authored] private string _idle = "";
    [Authored] private string _glad = "";

    /// <summary>By turns.</summary>
    [Authored] private List<RaccoonTrick> _tricks = [];
    [Authored] private float _mixDuration = 0.12f;

    private int _points;

    /// <summary>How many tricks the player has seen in this level.</summary>
    public int ShownTricks { get; private set; }

    public bool IsShowingTrick { get; private set; }

    protected override void OnEnable() => _collector.OnEffectReachProgressBar += Fill;

    protected override void OnDisable()
    {
        _collector.OnEffectReachProgressBar -= Fill;
        IsShowingTrick = false;
    }

    private void Fill(int points)
    {
        _points += points;
        _bar.TargetProgress = Math.Min(1, _points / (float)_capacity);
        if (IsShowingTrick)
            return;
        if (_points >= _capacity)
            ShowTrick();
        else
            Play(_glad);
    }

    private void ShowTrick()
    {
        IsShowingTrick = true;
        var trick = _tricks[ShownTricks++ % _tricks.Count];
        var shown = Play(trick.Animation);
        trick.Ball.CreateTweenSequence(_ball).Play(0);
        if (shown is null)
            BeginAnew();
        else
            shown.Completed += _ => BeginAnew();
    }

    private void BeginAnew()
    {
        IsShowingTrick = false;
        _points %= _capacity;
        _bar.TargetProgress = _points / (float)_capacity;
    }

    private TrackEntry? Play(string animation)
    {
        var entry = _figure.Skeleton.Play(animation, mixDuration: _mixDuration);
        _figure.Skeleton.Queue(_idle, isLooped: true, mixDuration: _mixDuration);
        return entry;
    }
}

/// <param name="Animation">What the raccoon does.</param>
/// <param name="Ball">What its ball does meanwhile.</param>
public sealed record RaccoonTrick(string Animation, ITweenSequenceData Ball)
{
    public RaccoonTrick() : this("", null!)
    {
    }
}
