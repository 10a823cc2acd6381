namespace Engine.Graphs;

/// <summary>
/// Does something when its graph reaches it and runs until <see cref="EndAction"/>, at once or later.
/// An error in it ends it as failed: a graph must never stand still because of one task.
/// </summary>
public abstract class ActionTask : GraphTask
{
    /// <summary>Raised once a run, with whether it succeeded.</summary>
    public event Action<bool>? Ended;

    public bool IsRunning { get; private set; }

    /// <summary>How the last run ended.</summary>
    public bool IsSuccess { get; private set; }

    /// <summary>Seconds since this run began.</summary>
    public float ElapsedTime { get; private set; }

    public void Execute()
    {
        if (IsRunning)
            return;
        IsRunning = true;
        ElapsedTime = 0;
        try
        {
            OnExecute();
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
    }

    public void Update(float seconds)
    {
        if (!IsRunning)
            return;
        ElapsedTime += seconds;
        try
        {
            OnUpdate();
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
    }

    /// <summary>Ends the run from outside; it then reports nothing.</summary>
    public void Interrupt()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        OnStop(isInterrupted: true);
    }

    protected abstract void OnExecute();

    /// <summary>Each frame while the task runs.</summary>
    protected virtual void OnUpdate()
    {
    }

    /// <summary>At the end of a run, and when the graph breaks it off.</summary>
    protected virtual void OnStop(bool isInterrupted)
    {
    }

    /// <summary>Ends the run; a second end changes nothing.</summary>
    protected void EndAction(bool isSuccess = true)
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        IsSuccess = isSuccess;
        OnStop(isInterrupted: false);
        Ended?.Invoke(isSuccess);
    }

    private void Fail(Exception exception)
    {
        Log.Exception(exception);
        EndAction(false);
    }
}
