namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>What others have just done to somebody, until that person's graph reacts to it. Who is busy for long has not noticed.</summary>
public sealed class MiniCutScene : Component
{
    private const float SecondsToReact = 0.5f;

    private string _event = "";
    private double _end;

    public void InvokeMiniCutScene(string eventName) => (_event, _end) = (eventName, GameTime.Scaled.Now + SecondsToReact);

    /// <summary>True once for each time.</summary>
    public bool TryTake(string eventName)
    {
        if (_event != eventName || GameTime.Scaled.Now > _end)
            return false;
        _event = "";
        return true;
    }
}
