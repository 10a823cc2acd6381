/*
 * Moves its object in the frame update, with a flag for each channel: rotation, two sizes, two
 * positions and alpha. These start switched off, while realTime starts on.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Sways its object without an animation.</summary>
public sealed class LinearAnimatior : Component
{
    [Authored] private bool rotZ = false;
    [Authored] private bool sizeX = false;
    [Authored] private bool sizeY = false;
    [Authored] private bool posX = false;
    [Authored] private bool posY = false;
    [Authored] private bool alpha = false;
    [Authored] private bool localTime = false;
    [Authored] private bool realTime = true;

    protected override void OnUpdate() => throw new NotImplementedException();
}
