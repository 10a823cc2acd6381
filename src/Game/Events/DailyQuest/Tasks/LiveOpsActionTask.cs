namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>Counts what happens in an event, from whichever of its kind runs.</summary>
public abstract class LiveOpsActionTask<TAction>(DailyQuestTaskStart start, LiveOpsActionsLauncher launcher) : BaseTask(start) where TAction : BaseLiveOpsAction
{
    private TAction? _action;

    public override void Initialize()
    {
        launcher.OnActionLaunched += Hold;
        launcher.OnActionFinished += LetGo;
        if (launcher.GetLaunchedLiveOpsAction<TAction>() is { } running)
            Hold(running);
    }

    public override void Dispose()
    {
        launcher.OnActionLaunched -= Hold;
        launcher.OnActionFinished -= LetGo;
        LetGo(_action);
    }

    protected abstract void Subscribe(TAction action);

    protected abstract void Unsubscribe(TAction action);

    private void Hold(BaseLiveOpsAction launched)
    {
        if (_action is not null || launched is not TAction action)
            return;
        _action = action;
        Subscribe(action);
    }

    private void LetGo(BaseLiveOpsAction? finished)
    {
        if (_action is null || finished is not TAction)
            return;
        Unsubscribe(_action);
        _action = null;
    }
}
