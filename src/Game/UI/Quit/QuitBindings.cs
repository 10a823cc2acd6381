/*
 * Binds the supplied resource provider as an instance beside the quit helper and the escape
 * controller, and returns the container for chaining.
 */
namespace Orvat.HollinOfUsko.EscapeController;

public static class QuitBindings
{
    public static Container BindPressedEscapeController(this Container container, QuitGameResourceProvider resourceProvider)
    {
        container.Bind<QuitGameResourceProvider>().ToInstance(resourceProvider);
        container.BindAll<QuitGameHelper>();
        container.BindAll<PressedEscapeController>();
        return container;
    }
}
