namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that needs the whole field before it is ready.</summary>
public interface IPostFieldInitialization
{
    /// <summary>Called once, when all slots of a new field stand.</summary>
    void PostFieldInitialize();
}
