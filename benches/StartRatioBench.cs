using System.Globalization;

namespace Bench;

/// <summary>How long a program starts, over one that only opens a window and draws a frame.</summary>
internal abstract class StartRatioBench : IBench
{
    private const int Turns = 12;
    private const int QuietTurns = 4;

    public abstract string Name { get; }

    public abstract Limit Limit { get; }

    public string Note { get; private set; } = "";

    /// <summary>Both are taken in turns, and only the quietest turns count: other work on the machine slows, and not both alike.</summary>
    public virtual double Run()
    {
        var turns = Enumerable.Range(0, Turns).Select(_ => (Bare: MeasureBare(), Program: Measure())).OrderBy(turn => turn.Bare.Time + turn.Program.Time).Take(QuietTurns).ToList();
        if (turns.TrueForAll(turn => turn.Program.Work is not null))
            Note = string.Create(CultureInfo.InvariantCulture, $", by processor time {turns.Sum(turn => turn.Program.Work!.Value.TotalSeconds) / turns.Sum(turn => turn.Bare.Work!.Value.TotalSeconds):0.##}");
        return turns.Sum(turn => turn.Program.Time.TotalSeconds) / turns.Sum(turn => turn.Bare.Time.TotalSeconds);
    }

    protected abstract Start Measure();

    protected virtual Start MeasureBare() => StartTimes.UntilLine(StartTimes.Drawn, StartTimes.Bench, StartTimes.BareWindow);
}
