using Orvat.Framework.Gui.Impl;

namespace Orvat.Framework.Gui;

public static class HudBindings
{
    /// <summary>Binds what decides about the objects of the HUD; the HUD itself belongs to its scene.</summary>
    public static void BindHud(this Container container) => container.BindAll<HudManager>();
}
