/*
 * Registers BuildDescriptionProvider in a container through a single extension method.
 */
using Orvat.Framework.Build.Impl;

namespace Orvat.Framework.Build;

public static class BuildBindings
{
    public static void BindBuildDescription(this Container container) => container.BindAll<BuildDescriptionProvider>();
}
