namespace Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

/// <summary>Waits until the next level can be played. It listens from the moment it is made.</summary>
public sealed class WaitForUserCanPlay : RoutineWait
{
    private readonly IMatch3Module _match3Module;
    private bool _canPlay;

    public WaitForUserCanPlay(IMatch3Module match3Module)
    {
        _match3Module = match3Module;
        _match3Module.OnUserCanPlay += OnUserCanPlay;
    }

    public override bool IsOver => _canPlay;

    private void OnUserCanPlay()
    {
        _match3Module.OnUserCanPlay -= OnUserCanPlay;
        _canPlay = true;
    }
}
