using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Presses its button when the player goes back.</summary>
public sealed class AndroidBackButton : Component
{
    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Escape))
            GetComponent<Button>()?.Click();
    }
}
