using Engine.Animation;
using Engine.UI;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A picture that somebody shows: first it is held up before the player, who then sends it among the messages.</summary>
public sealed class DialogBlueprintView : Component
{
    private const float HeldUp = 1.6f;
    private const float SecondsToShow = 0.35f;
    private const float SecondsToSettle = 0.4f;
    private const float SecondsToGo = 0.35f;
    private const float Spacing = 36;

    /// <summary>What moves. Its place among the messages opens when it comes there.</summary>
    [Authored] private RectTransform _transform = null!;
    [Authored] private LayoutElement _room = null!;

    /// <summary>Ends when the player has seen enough.</summary>
    public async Task ShowBlueprintAsync(SceneObject stage, DialogInputGate inputGate, CancellationToken cancellation)
    {
        _room.PreferredHeight = 0;
        _transform.SceneObject.SetParent(stage, ParentMode.KeepLocal);
        _transform.AnchoredPosition = Vector2.Zero;
        _transform.LocalScale = new Vector3(HeldUp * 0.6f);
        _transform.Angle = -12;
        _transform.ScaleTo(HeldUp, SecondsToShow).With(Ease.OutBack).Play();
        _transform.RotateTo(new Vector3(0, 0, 3), SecondsToShow).With(Ease.OutBack).Play();
        await inputGate.WaitForTap(cancellation);
    }

    public void SetToDialog()
    {
        _transform.SceneObject.SetParent(SceneObject);
        // The messages are only just coming back.
        var group = SceneObject.RequireComponent<CanvasGroup>();
        group.IgnoresParentGroups = true;
        GameTimer.After(SecondsToSettle, () => group.IgnoresParentGroups = false, owner: this);
        _transform.AnchorTo(Vector2.Zero, SecondsToSettle).With(Ease.OutQuad).Play();
        _transform.ScaleTo(1, SecondsToSettle).With(Ease.OutQuad).Play();
        _transform.RotateTo(Vector3.Zero, SecondsToSettle).Play();
        ChangeRoom(_transform.Size.Y + Spacing, SecondsToSettle);
    }

    /// <summary>It is gone, and the messages close up.</summary>
    public async Task TakeAway(CancellationToken cancellation)
    {
        _transform.ScaleTo(0, SecondsToGo).With(Ease.InBack).Play();
        _transform.RotateTo(new Vector3(0, 0, 25), SecondsToGo).Play();
        ChangeRoom(0, SecondsToGo);
        await Wait.Seconds(SecondsToGo, cancellation: cancellation);
    }

    private void ChangeRoom(float height, float seconds) =>
        new FloatTween(() => _room.PreferredHeight, value => _room.PreferredHeight = value, height, seconds) { Target = this }.Play();
}
