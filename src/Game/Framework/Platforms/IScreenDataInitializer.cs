/*
 * Hands out the screen's ratio and diagonal together as one value.
 */
namespace Orvat.Framework.Platforms;

public interface IScreenDataInitializer
{
    ScreenData GetScreenData();
}
