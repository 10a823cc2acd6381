using Orvat.Framework.Logger;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds what must be there before anything else.</summary>
public sealed class ProjectInstaller : ContextInstaller
{
    public override void InstallBindings() => Container.BindLoggerModule();
}
