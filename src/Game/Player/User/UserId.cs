namespace Orvat.DeveVudodad.Nakama;

/// <summary>The player's id on this computer, as the game's server knows it.</summary>
public readonly record struct UserId(Guid Id)
{
    public UserId(string id) : this(Guid.Parse(id))
    {
    }

    public OrvatEmail ToEmail() => new(this);

    public override string ToString() => Id.ToString();
}
