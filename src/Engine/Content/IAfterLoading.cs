namespace Engine;

/// <summary>For authored objects that derive something from their fields: called when all of them are set, in copies too.</summary>
public interface IAfterLoading
{
    void AfterLoading();
}
