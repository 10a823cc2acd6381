namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Presses its button when the player goes back.</summary>
public sealed class AndroidBackButton : Component
{
    protected override void OnUpdate() => throw new NotImplementedException();
}
