namespace Orvat.DeveVudodad.Match3;

/// <summary>The match-3 scene as windows, tutorials and systems outside the engine see it.</summary>
public interface IMatch3Scene
{
    event Action<ILevelSession?> OnFieldCreated;

    event Action<ILevelSession?> OnFinalBlastStart;

    event Action OnAllTargetsIsReached;

    event Action<Vector2, object> OnBombExplode;

    event Action<ILevelSession?> OnFieldBecameIdle;

    event Action OnLevelCreate;

    event Action OnShowHud;

    event Action OnExitLevel;

    event Action OnUiDestroyed;

    bool IsFieldCreated { get; }

    bool IsHudShown { get; }

    bool IsLevelStarted { get; }

    void FailLevel(bool isFailByNoMoreMoves);

    void InvokeExitLevel();

    void Pause(bool isPause);
}
