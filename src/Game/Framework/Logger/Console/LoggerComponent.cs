/*
 * Gathers log lines from whichever thread logs them and shows them in a scrolling window. Write
 * puts a line into _received; OnUpdate drains that queue, counts the levels and keeps the newest
 * lines in _log. An open window gets the new lines appended, while Show and a changed filter
 * rebuild the view from _log. Each of the three toggles is filter, counter label and source of the
 * line colour for its level.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Engine.UI;

namespace Orvat.Framework.Logger.Console;

/// <summary>Shows the newest log lines over the game. It opens by itself at an error if the player's data folder says so.</summary>
public sealed class LoggerComponent : Component
{
    /// <summary>
    /// Bounds both the history in _log and the labels in the view.
    /// </summary>
    private const int MostLines = 500;
    private const int LongestLine = 600;

    [Authored] private SceneObject _window = null!;
    [Authored] private SceneObject _line = null!;
    [Authored] private ScrollView _view = null!;
    [Authored] private Button _close = null!;
    [Authored] private Toggle _info = null!;
    [Authored] private Toggle _warning = null!;
    [Authored] private Toggle _error = null!;

    [Inject] private ILoggerModule _loggerModule = null!;

    // Lines are logged on any thread, and shown on this one.
    private readonly ConcurrentQueue<Line> _received = [];
    private readonly Queue<Line> _log = [];

    public static string ConsoleEnablePath => Path.Combine(OrvatDataPath.PersistentDataPath, "enable_console");

    public bool Visible => _window.IsActive;

    /// <summary>
    /// Goes on counting lines that have since been dropped from _log.
    /// </summary>
    public int InfoCounter { get; private set; }

    public int WarningCounter { get; private set; }

    /// <summary>Errors and exceptions.</summary>
    public int ErrorCounter { get; private set; }

    public bool IsConsoleShowingDisabled => _loggerModule.IsConsoleShowingDisabled;

    private SceneObject Content => _view.Content!.SceneObject;

    public void Show()
    {
        _window.SetActive(true);
        // Lines that came while the window was hidden are only in _log, so the view is built anew.
        ShowAll();
    }

    protected override void OnWake()
    {
        _loggerModule.OnLogReceived += Write;
        _close.Clicked += () => _window.SetActive(false);
        foreach (var filter in new[] { _info, _warning, _error })
            filter.Changed += _ => ShowAll();
    }

    /// <summary>
    /// Otherwise the module would go on calling this component after its end.
    /// </summary>
    protected override void OnDestroy() => _loggerModule.OnLogReceived -= Write;

    protected override void OnUpdate()
    {
        var opens = false;
        List<Line> lines = [];
        while (_received.TryDequeue(out var line))
        {
            Count(line.Level);
            // FilterOf gives _error for any level but Log and Warning, so exceptions open the
            // window too.
            opens |= FilterOf(line.Level) == _error;
            lines.Add(line);
            _log.Enqueue(line);
            // The 501st line pushes out the oldest.
            if (_log.Count > MostLines)
                _log.Dequeue();
        }
        // The file is looked for only when an error arrives while the window is hidden, so
        // ordinary frames do not touch the disk.
        if (Visible && lines.Count > 0)
            ShowMore(lines);
        else if (opens && File.Exists(ConsoleEnablePath))
            Show();
    }

    /// <summary>
    /// Runs on the logging thread and therefore touches only the concurrent queue. The time is
    /// taken here because the line waits for the next update.
    /// </summary>
    private void Write(LogLevel level, string message) => _received.Enqueue(new Line(level, Device.Now, message.TrimEnd()));

    private void Count(LogLevel level)
    {
        if (level == LogLevel.Log)
            InfoCounter++;
        else if (level == LogLevel.Warning)
            WarningCounter++;
        else
            ErrorCounter++;
    }

    private Toggle FilterOf(LogLevel level) => level switch
    {
        LogLevel.Log => _info,
        LogLevel.Warning => _warning,
        _ => _error,
    };

    private void ShowAll()
    {
        // Walks a copy, since DestroyNow takes children out of the list.
        foreach (var shown in Content.Children.ToArray())
            shown.DestroyNow();
        ShowMore(_log);
        // ShowMore scrolls only if the view was at the end before; a rebuild goes there in any
        // case.
        ShowEnd();
    }

    /// <summary>
    /// The scroll position is read before lines are added, because adding them can shift it. 0 is
    /// the end, as in ShowEnd, and anything below 0.01 counts as being there.
    /// </summary>
    private void ShowMore(IEnumerable<Line> lines)
    {
        LabelOf(_info).Value = $"Info({InfoCounter})";
        LabelOf(_warning).Value = $"Warning({WarningCounter})";
        LabelOf(_error).Value = $"Error({ErrorCounter})";
        // Who reads further up is not to be disturbed.
        var follows = _view.VerticalNormalizedPosition < 0.01f;
        foreach (var line in lines.Where(line => FilterOf(line.Level).IsOn))
            AddLine(line);
        // Needs a removal that takes effect at once; with a delayed one the count would not fall
        // and the loop would not end.
        while (Content.Children.Count > MostLines)
            Content.Children[0].DestroyNow();
        if (follows)
            ShowEnd();
    }

    private void ShowEnd()
    {
        // The position is relative to the content's height, so the new lines must be laid out
        // first.
        Layout.RebuildNow(_view.Content!);
        _view.VerticalNormalizedPosition = 0;
    }

    private void AddLine(Line line)
    {
        var time = line.Time.ToString("HH:mm:ss", CultureInfo.InvariantCulture);
        // Of 601 characters the first 600 are shown, followed by three dots; _log keeps the whole
        // message.
        var message = line.Message.Length > LongestLine ? $"{line.Message.AsSpan(0, LongestLine)}..." : line.Message;
        var text = _line.Create(Content).RequireComponent<Text>();
        (text.Value, text.Color) = ($"[{time}] {message}", LabelOf(FilterOf(line.Level)).Color);
    }

    private static Text LabelOf(Toggle filter) => filter.SceneObject.GetComponentsInChildren<Text>().First();

    private readonly record struct Line(LogLevel Level, DateTimeOffset Time, string Message);
}
