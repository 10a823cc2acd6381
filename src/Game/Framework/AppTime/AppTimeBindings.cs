using Orvat.Framework.AppTime.Impl;

namespace Orvat.Framework.AppTime;

public static class AppTimeBindings
{
    /// <summary>Needs the clock's settings, and its part of the save if they switch it on.</summary>
    public static void BindAppTimeModule(this Container container)
    {
        if (container.Resolve<IAppTimeConfig>().IsAppTimeModuleEnabled)
            container.BindAll<AppTimeModule>();
        else
            container.BindAll<AppTimeModuleMock>();
    }
}
