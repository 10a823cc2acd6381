using Orvat.DeveVudodad.LiveOps;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class TournamentUserData : ITournamentUserData
{
    /// <summary>Everything but the metadata.</summary>
    public TournamentUserData(ITournamentUserData user) : this()
    {
        PlayerName = user.GetPlayerName() ?? "";
        AvatarUrl = user.GetAvatarUrl() ?? "";
        Place = user.GetPlace();
        Score = user.GetScore();
        UserId = user.GetUserId() ?? "";
    }

    public string GetPlayerName() => PlayerName;

    public string GetAvatarUrl() => AvatarUrl;

    public int GetPlace() => Place;

    public int GetScore() => Score;

    public string GetUserId() => UserId;

    public string GetMetadata() => Metadata;
}
