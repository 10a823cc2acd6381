namespace Engine.Animation;

/// <summary>Plays a state machine on its object. It keeps its state while it is disabled; names it does not know do nothing.</summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, float> _parameters = [];
    private readonly HashSet<string> _triggers = [];
    private readonly Dictionary<AnimationClip, ClipPose> _poses = [];
    private readonly Dictionary<string, string> _replacements = [];
    private MachineState? _state;
    private float _time;
    private float _transitionLeft;
    private Skeleton? _figure;
    private TrackEntry? _played;

    [Authored]
    public StateMachine? Machine { get; set; }

    [Authored]
    public bool IsUnscaled { get; set; }

    /// <summary>The state in which the machine is; during a transition the one it goes to.</summary>
    public string State => Current?.Name ?? "";

    public float StateLength => LengthOf(Current);

    private MachineState? Current => _state ??= Machine?.States.FirstOrDefault();

    /// <summary>A trigger reads as set until a transition consumed it.</summary>
    public void SetTrigger(string name) => _triggers.Add(name);

    public bool IsTriggered(string name) => _triggers.Contains(name);

    public void Set(string name, float value) => _parameters[name] = value;

    /// <summary>Comes nearer to a value with each frame, two thirds of the way in the given seconds.</summary>
    public void Approach(string name, float value, float seconds) =>
        _parameters[name] = float.Lerp(value, GetFloat(name), seconds <= 0 ? 0 : MathF.Exp(-GameTime.Delta / seconds));

    public void Set(string name, bool value) => _parameters[name] = value ? 1 : 0;

    public float GetFloat(string name) => _parameters.GetValueOrDefault(name);

    public int GetInt(string name) => (int)GetFloat(name);

    public bool GetBool(string name) => GetFloat(name) != 0;

    /// <summary>Seconds that a state takes at its usual speed; 0 where there is none of that name.</summary>
    public float LengthOf(string state) => LengthOf(Machine?.Find(state));

    /// <summary>From now on a state plays another of the figure's animations than the machine has for it.</summary>
    public void Replace(string state, string animation) => _replacements[state] = animation;

    public void ResetAll()
    {
        _parameters.Clear();
        _triggers.Clear();
        _state = null;
        _time = _transitionLeft = 0;
    }

    /// <summary>Goes to a state at once, to the beginning of its clip.</summary>
    /// <param name="name">The state's name.</param>
    /// <param name="transition">As the duration of a <see cref="StateTransition"/>.</param>
    public bool Play(string name, float transition = 0)
    {
        if (Machine?.Find(name) is not { } found)
            return false;
        Enter(found, transition);
        return true;
    }

    /// <summary>It may be seen before its first update.</summary>
    protected override void OnEnable()
    {
        if (Current is not null)
            Pose();
    }

    protected override void OnUpdate()
    {
        if (Current is not { } state)
            return;
        var seconds = (IsUnscaled ? GameTime.Unscaled : GameTime.Scaled).Delta;
        var speed = state.SpeedParameter.Length > 0 ? state.Speed * GetFloat(state.SpeedParameter) : state.Speed;
        _time += seconds * speed;
        if (AnimationOf(state).Length > 0)
            PlayFigure(state, speed);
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
        var value = _triggers.Contains(condition.Parameter) ? 1 : GetFloat(condition.Parameter);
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
        _played = null;
        Pose();
    }

    private Skeleton? Figure => _figure ??= GetComponent<ISkeletonHolder>()?.Skeleton;

    private float LengthOf(MachineState? state) =>
        state is null ? 0 : state.Clip?.Duration ?? Figure?.Data.Find(AnimationOf(state))?.Length ?? 0;

    private string AnimationOf(MachineState state) => _replacements.GetValueOrDefault(state.Name, state.Animation);

    private void PlayFigure(MachineState state, float speed)
    {
        _played ??= Figure?.Play(AnimationOf(state), state.IsLooped, mixDuration: _transitionLeft);
        if (_played is not null)
            _played.Speed = speed;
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
