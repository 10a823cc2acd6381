using Orvat.Framework.User;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class UserSave : IUserSave;
