namespace Orvat.Framework.Gui.Impl;

/// <summary>Makes its object as much smaller as a cut-out makes the screen.</summary>
public sealed class SafeAreaScale : Component
{
    protected override void OnStart() => Transform.LocalScale = new Vector3(Screen.SafeArea.Width / Screen.Size.X);
}
