namespace Engine.Injection;

/// <summary>A service bound under this contract is called once when its context starts, after all of them are made.</summary>
public interface IInitializable
{
    void Initialize();
}
