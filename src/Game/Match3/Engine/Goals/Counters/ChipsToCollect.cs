using System.Collections;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What a mechanic of the field waits for while it collects chips.</summary>
public sealed class ChipsToCollect(ILiveContent collector)
{
    private int _onTheirWay;
    private bool _isEffectDue;

    /// <summary>What the counter shows.</summary>
    public int Missing { get; private set; }

    /// <summary>Chips that are still to be sent on their way; may fall below 0.</summary>
    public int Unsent { get; set; }

    public bool IsOpen { get; private set; }

    public void Begin(int count)
    {
        Missing = Unsent = count;
        _onTheirWay = 0;
        IsOpen = _isEffectDue = true;
    }

    /// <summary>Once enough are on their way, no more are taken after the delay.</summary>
    public void Send(float closingDelay)
    {
        _onTheirWay++;
        if (_onTheirWay >= Missing)
            collector.StartRoutine(Close(closingDelay));
    }

    /// <summary>Answers whether it was the last chip.</summary>
    public bool Land()
    {
        _onTheirWay--;
        Missing = Math.Max(0, Missing - 1);
        return Missing < 1 && _onTheirWay < 1;
    }

    /// <summary>Each landing is heard; of those within the pause, one is seen.</summary>
    public void ShowLanding(IEffect? effect, ISoundData? sound, Transform place, float pause)
    {
        if (effect is null)
            return;
        collector.SoundModule.PlaySound(sound);
        if (!_isEffectDue)
            return;
        collector.Content.EmitEffectAndPlay(effect, place);
        collector.StartRoutine(PauseEffect(pause));
    }

    private IEnumerator Close(float delay)
    {
        if (delay > 0)
            yield return new WaitForSecondsStable(delay);
        IsOpen = false;
    }

    private IEnumerator PauseEffect(float pause)
    {
        _isEffectDue = false;
        yield return new WaitForSecondsStable(pause);
        _isEffectDue = true;
    }
}
