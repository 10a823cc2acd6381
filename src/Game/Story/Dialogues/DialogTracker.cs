namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Knows which steps belong to the answer that the player gave last.</summary>
public sealed class DialogTracker
{
    private int _beforeSkip;
    private int _lineLenght;
    private int _afterSkip;

    public void SelectOption(AnswerOptionData option) =>
        (_beforeSkip, _lineLenght, _afterSkip) = option.LineLenght < 0 ? (0, 0, 0) : (option.BeforeSkip, option.LineLenght, option.AfterSkip);

    /// <summary>Whether the next step is to be played. Each call counts one step.</summary>
    public bool CheckTracking()
    {
        if (_beforeSkip > 0)
            return Skip(ref _beforeSkip);
        if (_lineLenght > 0)
            return !Skip(ref _lineLenght);
        return _afterSkip == 0 || Skip(ref _afterSkip);
    }

    public void ResetTracking() => _beforeSkip = _lineLenght = _afterSkip = 0;

    private static bool Skip(ref int steps)
    {
        steps--;
        return false;
    }
}
