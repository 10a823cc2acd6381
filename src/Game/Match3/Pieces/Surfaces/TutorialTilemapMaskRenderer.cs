using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The part of the field that a lesson leaves light. All around it is dark, the garden as well.</summary>
public sealed class TutorialTilemapMaskRenderer : UskoTilemapSlotRenderer
{
    [Inject] private Match3Field _match3Field = null!;

    /// <summary>How many slots beside the field are darkened on each side, so that the window ends first.</summary>
    [Authored] private int _margin = 0;

    private ContentAnimator _animator = null!;
    private bool _isHiding;

    public override void Initialize()
    {
        base.Initialize();
        _isHiding = false;
        SceneObject.SetParent(_match3Field.SceneFolder?.SceneObject);
        Transform.LocalPosition = default;
        _animator = SceneObject.RequireComponent<ContentAnimator>();
        _animator.Play(ContentAnimator.AWAKE);
    }

    public override void Build(List<Int2> slotsPositions)
    {
        base.Build(slotsPositions);
        if (SessionInfoModule.CurrentSessionInfo?.Design.fieldSize is not { } size)
            return;
        for (var x = -_margin; x <= size.x + _margin; x++)
            for (var y = -_margin; y <= size.y + _margin; y++)
                if (x < 0 || x > size.x || y < 0 || y > size.y)
                    BuildTileToPosition(new Int2(x, y), slotsPositions, tilemapIndex: 0);
    }

    public void SetSlot(Slot slot) => AddSlotToPosition(slot.position);

    public void ClearSlot(Slot slot) => RemoveSlotToPosition(slot.position);

    /// <summary>It grows light again; whoever asks twice is late.</summary>
    public void Hide()
    {
        if (IsDestroyed || IsKillInitedOnce || _isHiding)
            return;
        _isHiding = true;
        StartRoutine(FadeAway());
    }

    private IEnumerator FadeAway()
    {
        yield return _animator.PlayAndWait(ContentAnimator.DESTROYING);
        Kill();
    }
}
