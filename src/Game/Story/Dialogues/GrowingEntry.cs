using Engine.UI;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Takes the room that its body needs among the messages, and gives it back, step by step: the others move along.</summary>
public sealed class GrowingEntry : Component
{
    private const float ShiftsInSecond = 10;
    private const float AlmostThere = 0.5f;

    /// <summary>Between the body and the entry above.</summary>
    private const float Gap = 16;

    [Authored] private LayoutElement _room = null!;

    [Authored]
    public RectTransform Body { get; private set; } = null!;

    protected override void OnLateUpdate()
    {
        var missing = Body.Size.Y + Gap - _room.PreferredHeight;
        if (missing != 0)
            _room.PreferredHeight += Math.Abs(missing) < AlmostThere ? missing : missing * Math.Min(1, ShiftsInSecond * GameTime.Unscaled.Delta);
    }
}
