using Engine.UI;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>
/// Keeps the place of something that a lesson has lifted out of a row or a window. That lies in a frame on the lesson's canvas meanwhile, which
/// stands where its home stands and is as large: so it looks and moves as it would at home, and is seen as long as that is.
/// </summary>
public sealed class LiftedObjectPlace : Component
{
    private RectTransform _lifted = null!;
    private RectTransform? _frame;

    /// <summary>What the place asks for, if a row gives it.</summary>
    private LayoutElement? _room;

    public static LiftedObjectPlace Lift(SceneObject lifted, SceneObject to)
    {
        var home = lifted.Parent!;
        var gap = new SceneObject(lifted.Name, home, isRect: true) { SiblingIndex = lifted.SiblingIndex };
        var place = gap.AddComponent<LiftedObjectPlace>();
        place._lifted = (RectTransform)lifted.Transform;
        place._frame = (RectTransform)new SceneObject("Frame", to, isRect: true).Transform;
        if (home.GetComponent<LayoutGroup>() is not null)
            place.TakeRoom();
        place.FitFrame();
        lifted.SetParent(place._frame.SceneObject, ParentMode.KeepLocal);
        return place;
    }

    public void GiveBack()
    {
        // Its home has gone, and it as well.
        if (IsDestroyed)
            return;
        if (_lifted.Exists())
        {
            _lifted.SceneObject.SetParent(SceneObject.Parent, ParentMode.KeepLocal);
            _lifted.SceneObject.SiblingIndex = SceneObject.SiblingIndex;
        }
        SceneObject.Destroy();
    }

    protected override void OnEnable() => _frame.OrNone()?.SceneObject.SetActive(true);

    protected override void OnDisable() => _frame.OrNone()?.SceneObject.SetActive(false);

    protected override void OnDestroy() => _frame.OrNone()?.SceneObject.Destroy();

    protected override void OnLateUpdate()
    {
        if (!_lifted.Exists())
            return;
        FitFrame();
        if (_room is null)
            return;
        if (_lifted.Size != new Vector2(_room.PreferredWidth, _room.PreferredHeight))
            AskForRoom();
        _lifted.AnchoredPosition = ((RectTransform)Transform).AnchoredPosition;
    }

    private void TakeRoom()
    {
        var own = (RectTransform)Transform;
        (own.AnchorMin, own.AnchorMax, own.Pivot, own.AnchoredPosition) = (_lifted.AnchorMin, _lifted.AnchorMax, _lifted.Pivot, _lifted.AnchoredPosition);
        _room = SceneObject.AddComponent<LayoutElement>();
        AskForRoom();
    }

    /// <summary>Some rows give their elements the size that these ask for, others take them as they are.</summary>
    private void AskForRoom()
    {
        ((RectTransform)Transform).SetSize(_lifted.Size);
        (_room!.PreferredWidth, _room.PreferredHeight) = (_lifted.Size.X, _lifted.Size.Y);
    }

    /// <summary>Canvases don't follow the screen alike, and windows come and go.</summary>
    private void FitFrame()
    {
        if (_frame.OrNone() is not { Parent: { } canvas } frame || Transform.Parent is not RectTransform home)
            return;
        frame.Pivot = home.Pivot;
        frame.SetSize(home.Size);
        frame.LocalScale = home.WorldScale / canvas.WorldScale;
        frame.Angle = home.Angle;
        frame.Position = home.Position;
    }
}
