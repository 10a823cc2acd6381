using Orvat.HollinOfUsko.PushNotification.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class PushNotificationsSave : IPushNotificationsSave
{
    public int GetNextTextIndex(int type) => NextTextIndexByPushType.GetValueOrDefault(type);

    public void SetNextTextIndex(int type, int index) => NextTextIndexByPushType[type] = index;
}
