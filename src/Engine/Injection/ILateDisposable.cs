namespace Engine.Injection;

/// <summary>A service bound under this contract is called at its context's end, after all were disposed.</summary>
public interface ILateDisposable
{
    void LateDispose();
}
