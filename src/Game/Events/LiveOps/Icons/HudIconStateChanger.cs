using Engine.UI;

namespace Orvat.DeveVudodad.LiveOps.Impl;

public enum HudIconState
{
    /// <summary>Counts down.</summary>
    Default = 0,

    /// <summary>Waits for the player to begin.</summary>
    Start = 5,

    /// <summary>There is something to take.</summary>
    Open = 10,

    Full = 20,
    Finished = 30,
}

/// <summary>The looks of an icon. A state without one keeps the look before it.</summary>
public sealed class HudIconStateChanger : Component
{
    [Authored] private Image? _backImage = null;
    [Authored] private Image? _ribbonImage = null;
    [Authored] private Dictionary<HudIconState, HudIconStateVisualData> _statesVisualData = [];

    private SceneObject? _ribbonText;

    public HudIconState CurrentIconState { get; private set; }

    public void SetState(HudIconState state)
    {
        if (IsDestroyed)
            return;
        CurrentIconState = state;
        if (!_statesVisualData.TryGetValue(state, out var look))
            return;
        _ribbonText?.SetActive(false);
        _ribbonText = look.TextObject;
        _ribbonText?.SetActive(true);
        if (_ribbonImage is not null && look.RibbonSprite is not null)
            _ribbonImage.Sprite = look.RibbonSprite;
        if (_backImage is not null && look.BackSprite is not null)
            _backImage.Sprite = look.BackSprite;
    }
}

public sealed class HudIconStateVisualData
{
    [Authored] private SceneObject? _textObject = null;
    [Authored] private Sprite? _ribbonSprite = null;
    [Authored] private Sprite? _backSprite = null;

    /// <summary>Seen in this state only.</summary>
    public SceneObject? TextObject => _textObject;

    public Sprite? RibbonSprite => _ribbonSprite;

    public Sprite? BackSprite => _backSprite;
}
