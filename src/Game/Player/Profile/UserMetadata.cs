using Newtonsoft.Json;

namespace Orvat.DeveVudodad.UserAvatars;

/// <summary>What others see of a player beside name and picture. The server keeps it as JSON.</summary>
public sealed record UserMetadata(UserWeeklyContestMetadata WeeklyContestData)
{
    private static readonly UserMetadata Empty = new(new UserWeeklyContestMetadata(0, 0));

    /// <summary>Who was in no contest yet has none, and neither has who sent something else.</summary>
    public static UserMetadata GetUserMetaData(string? json)
    {
        try
        {
            return string.IsNullOrEmpty(json) || JsonConvert.DeserializeObject<UserMetadata>(json) is not { WeeklyContestData: not null } metadata ? Empty : metadata;
        }
        catch (JsonException)
        {
            return Empty;
        }
    }

    public string ToJson() => JsonConvert.SerializeObject(this);
}

/// <param name="StartDateTicks">When the contest began in which the rank was reached.</param>
public sealed record UserWeeklyContestMetadata(long StartDateTicks, int WeeklyContestStatus);
