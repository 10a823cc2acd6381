namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Hands a picture and the renderer's size to its material.</summary>
public sealed class SpriteHelper : Component
{
    public void SetTeture(Texture texture) => throw new NotImplementedException();
}
