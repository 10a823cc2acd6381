namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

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
