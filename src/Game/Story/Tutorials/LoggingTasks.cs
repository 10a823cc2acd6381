using Engine.Graphs;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>From here on the graph tells of its steps itself, as those of one lesson that bears its name.</summary>
public sealed class StartTutorialLoggingAction : FrameworkActionTask<ITutorial>
{
    [Inject] private TutorialsLogger _tutorialsLogger = null!;

    private string _name = "";

    protected override void OnExecute()
    {
        _name = RequireAgent<GraphRunner>().Graph?.Name ?? "";
        _tutorialsLogger.StartTutorialLogging(_name);
        EndAction();
    }

    protected override void OnGraphEnd()
    {
        if (_name.Length > 0)
            _tutorialsLogger.LeaveTutorial(_name);
    }
}

public sealed class LogStartTutorialStepAction : FrameworkActionTask<ITutorial>
{
    [Inject] private TutorialsLogger _tutorialsLogger = null!;

    protected override void OnExecute()
    {
        _tutorialsLogger.LogStartStep();
        EndAction();
    }
}

public sealed class LogEndTutorialStepAction : FrameworkActionTask<ITutorial>
{
    [Inject] private TutorialsLogger _tutorialsLogger = null!;

    protected override void OnExecute()
    {
        _tutorialsLogger.LogEndStep();
        EndAction();
    }
}

/// <summary>The player has gone another way.</summary>
public sealed class LogSkipTutorialAction : FrameworkActionTask<ITutorial>
{
    [Inject] private TutorialsLogger _tutorialsLogger = null!;

    protected override void OnExecute()
    {
        _tutorialsLogger.LogTutorialSkip();
        EndAction();
    }
}

public sealed class EndTutorialLoggingAction : FrameworkActionTask<ITutorial>
{
    [Inject] private TutorialsLogger _tutorialsLogger = null!;

    protected override void OnExecute()
    {
        _tutorialsLogger.EndTutorialLogging();
        EndAction();
    }
}
