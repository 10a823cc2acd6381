using Orvat.Framework.Analytics;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Counts the seconds of play and cuts them into visits. One ends when the player comes back after five minutes without doing anything.</summary>
public sealed class GameTimeChecker(ISaveStateProvider saveStateProvider, ISaveEventDispatcher saveEventDispatcher, SignalBus signalBus)
    : IGameTimeChecker, IInitializable, IDisposable
{
    private const int CHECKING_PERIOD_IN_SECONDS = 300;

    private readonly List<IDisposable> _subscriptions = [];
    private DateTime _lastActivityTime;
    private int _sessionTime;

    public int TotalSecondsTime { get; set; }

    private static DateTime Now => DateTime.SpecifyKind(Device.Now.DateTime, DateTimeKind.Local);

    private IAnalyticsSave Save => saveStateProvider.AnalyticsSave;

    public void Initialize()
    {
        (TotalSecondsTime, _sessionTime) = (Save.TotalSeconds, Save.CurrentSessionTime);
        _lastActivityTime = new DateTime(Save.LastActivityTime, DateTimeKind.Local);
        if (Save.CurrentSessionGuid.Length == 0)
            StartSession();
        NoteActivity();
        saveStateProvider.OnStartSave += OnStartSave;
        // The save that follows tells when the player left.
        saveEventDispatcher.OnBeforeApplicationFocus += OnFocusChanged;
        // A story that the player hurries through lasts no longer for that.
        _subscriptions.Add(GameTimer.Every(1, CountSecond, GameTime.Unscaled));
        _subscriptions.Add(FrameLoop.Subscribe(FramePhase.Update, CheckInput));
    }

    public void Dispose()
    {
        saveStateProvider.OnStartSave -= OnStartSave;
        saveEventDispatcher.OnBeforeApplicationFocus -= OnFocusChanged;
        _subscriptions.ForEach(subscription => subscription.Dispose());
    }

    private void CountSecond()
    {
        if (!ApplicationEvents.HasFocus)
            return;
        _sessionTime++;
        TotalSecondsTime++;
    }

    private void CheckInput()
    {
        if (Engine.Input.Pointer.WentDown || Engine.Input.TypedText.Length > 0)
            NoteActivity();
    }

    private void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
            NoteActivity();
        else
            _lastActivityTime = Now;
    }

    private void NoteActivity()
    {
        if ((Now - _lastActivityTime).Duration().TotalSeconds >= CHECKING_PERIOD_IN_SECONDS)
        {
            signalBus.Fire(new OnSessionEndSignal(_sessionTime, _lastActivityTime));
            StartSession();
        }
        _lastActivityTime = Now;
    }

    private void StartSession()
    {
        Save.CurrentSessionGuid = $"{Guid.NewGuid()}";
        Save.SessionsCount++;
        _sessionTime = 0;
        _lastActivityTime = Now;
        signalBus.Fire(new OnSessionStartSignal(Save.CurrentSessionGuid));
    }

    private void OnStartSave(SaveState save) =>
        (Save.TotalSeconds, Save.CurrentSessionTime, Save.LastActivityTime) = (TotalSecondsTime, _sessionTime, _lastActivityTime.Ticks);
}
