namespace Engine.UI;

/// <summary>A direction key was pressed while the object is selected.</summary>
public interface IMove
{
    void OnMove(MoveEvent what);
}
