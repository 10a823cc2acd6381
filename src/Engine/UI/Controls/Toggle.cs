namespace Engine.UI;

/// <summary>On or off, changed by each tap.</summary>
public sealed class Toggle : Button
{
    private bool _isOn;
    private ToggleGroup? _group;

    /// <summary>Told after each change, whoever made it.</summary>
    public event Action<bool>? Changed;

    [Authored]
    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value || (!value && IsRunning && _group.OrNone() is { MayBeEmpty: false } group && !group.HasOther(this)))
                return;
            SetWithoutNotice(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Seen only while the toggle is on.</summary>
    [Authored]
    public Graphic? OnGraphic { get; set; }

    /// <summary>Seen only while the toggle is off.</summary>
    [Authored]
    public Graphic? OffGraphic { get; set; }

    /// <summary>Of the toggles of a group one is on.</summary>
    [Authored]
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            if (IsRunning)
                _group.OrNone()?.Remove(this);
            _group = value;
            if (IsRunning)
                _group.OrNone()?.Add(this);
        }
    }

    public void SetWithoutNotice(bool isOn)
    {
        _isOn = isOn;
        Show();
        if (isOn && IsRunning)
            _group.OrNone()?.SwitchOthersOff(this);
    }

    protected override void Activate()
    {
        IsOn = !IsOn;
        base.Activate();
    }

    protected override void OnEnable()
    {
        _group.OrNone()?.Add(this);
        Show();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _group.OrNone()?.Remove(this);
    }

    private void Show()
    {
        if (!IsAwake)
            return;
        if (OnGraphic.Exists())
            OnGraphic.Enabled = _isOn;
        if (OffGraphic.Exists())
            OffGraphic.Enabled = !_isOn;
    }
}
