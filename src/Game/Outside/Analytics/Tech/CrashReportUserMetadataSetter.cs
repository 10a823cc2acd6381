using Orvat.Framework.Build;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Lets each report of a fault say whose it is, and of what build.</summary>
public sealed class CrashReportUserMetadataSetter(
    ICrashReports crashReports, IDeviceId deviceId, IBuildDescriptionProvider build, [Inject(Optional = true)] IUserData? user) : IInitializable
{
    public void Initialize()
    {
        if (user is not null)
            crashReports.SetUserMetadata("user_guid", $"{user.UserId}");
        crashReports.SetUserMetadata("device_guid", deviceId.Value());
        crashReports.SetUserMetadata("build_type", $"{build.RemoteEnvironment}");
    }
}
