using Orvat.HollinOfUsko.UserReview;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class UserReviewConfig : IUserReviewConfig;
