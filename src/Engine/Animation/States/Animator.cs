namespace Engine.Animation;

/// <summary>Plays a state machine on its object. It keeps its state while it is disabled; names it does not know do nothing.</summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, int> _parameters = [];
    private readonly HashSet<string> _triggers = [];
    private readonly Dictionary<AnimationClip, ClipPose> _poses = [];
    private MachineState? _state;
    private float _time;
    private float _transitionLeft;

    [Authored]
    public StateMachine? Machine { get; set; }

    [Authored]
    public bool IsUnscaled { get; set; }

    /// <summary>The state in which the machine is; during a transition the one it goes to.</summary>
    public string State => Current?.Name ?? "";

    public float StateLength => Current?.Clip?.Duration ?? 0;

    public bool IsInTransition => _transitionLeft > 0;

    private MachineState? Current => _state ??= Machine?.States.FirstOrDefault();

    /// <summary>A trigger reads as set until a transition consumed it.</summary>
    public void SetTrigger(string name) => _triggers.Add(name);

    public void ResetTrigger(string name) => _triggers.Remove(name);

    public bool IsTriggered(string name) => _triggers.Contains(name);

    public void Set(string name, int value) => _parameters[name] = value;

    public void Set(string name, bool value) => _parameters[name] = value ? 1 : 0;

    public int GetInt(string name) => _parameters.GetValueOrDefault(name);

    public bool GetBool(string name) => GetInt(name) != 0;

    public void ResetAll()
    {
        _parameters.Clear();
        _triggers.Clear();
        _state = null;
        _time = _transitionLeft = 0;
    }

    /// <summary>Goes to a state at once, to the beginning of its clip.</summary>
    public bool Play(string name)
    {
        if (Machine?.Find(name) is not { } found)
            return false;
        Enter(found, 0);
        return true;
    }

    protected override void OnUpdate()
    {
        if (Current is not { } state)
            return;
        var seconds = (IsUnscaled ? GameTime.Unscaled : GameTime.Scaled).Delta;
        _time += seconds * state.Speed;
        _transitionLeft = Math.Max(0, _transitionLeft - seconds);
        Pose();
        foreach (var transition in Machine!.Transitions)
            if (IsDue(transition) && Machine.Find(transition.To) is { } next)
            {
                foreach (var condition in transition.Conditions)
                    _triggers.Remove(condition.Parameter);
                Enter(next, transition.Duration);
                return;
            }
    }

    private bool IsDue(StateTransition transition)
    {
        if (transition.From.Length > 0 && transition.From != State)
            return false;
        if (transition.WaitsForEnd && _time < StateLength)
            return false;
        foreach (var condition in transition.Conditions)
            if (!Holds(condition))
                return false;
        return transition.WaitsForEnd || transition.Conditions.Count > 0;
    }

    private bool Holds(StateCondition condition)
    {
        var value = _triggers.Contains(condition.Parameter) ? 1 : GetInt(condition.Parameter);
        return condition.Comparison switch
        {
            StateComparison.Equal => value == condition.Value,
            StateComparison.NotEqual => value != condition.Value,
            StateComparison.Greater => value > condition.Value,
            _ => value < condition.Value,
        };
    }

    private void Enter(MachineState state, float transition)
    {
        _state = state;
        _time = 0;
        _transitionLeft = transition;
        Pose();
    }

    private void Pose()
    {
        if (_state?.Clip is not { } clip)
            return;
        if (!_poses.TryGetValue(clip, out var pose))
            _poses[clip] = pose = new ClipPose(clip, SceneObject);
        var length = clip.Duration;
        pose.Apply(clip.IsLooped && length > 0 ? _time % length : Math.Min(_time, length));
    }
}
