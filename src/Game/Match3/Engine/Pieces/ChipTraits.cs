namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>The plain chip.</summary>
public interface IDefaultChip;

/// <summary>A chip that a booster made.</summary>
public interface IBoosterChip;

/// <summary>A chip that the final blast leaves alone.</summary>
public interface INonBlastingChip;

/// <summary>A content that shows the player a possible move.</summary>
public interface IHintTarget
{
    bool IsHinted { get; set; }

    void PlayHintIdle();

    void PlayHintDoubleTap();

    void PlayHintMove(Vector3 from, Vector3 to);

    void PlayTutorialHintIdle();

    void PlayTutorialHintDoubleTap();

    void PlayTutorialHintMove(Vector3 from, Vector3 to);

    void StopHint();
}
