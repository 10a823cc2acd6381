namespace Orvat.Framework.User;

public interface IUserSave
{
    string UserId { get; set; }
}
