using Orvat.Framework.AppTime.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class AppTimeSave : IAppTimeSavesPart
{
    public DateTime LastKnownDateTime
    {
        get => LastKnownDatetime > 0 ? new DateTime(LastKnownDatetime) : Device.UtcNow;
        set => LastKnownDatetime = value.Ticks;
    }
}
