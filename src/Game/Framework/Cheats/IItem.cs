namespace Orvat.Framework.Cheats;

/// <summary>What has a place in the panel's tree, given as names between slashes.</summary>
public interface IItem
{
    Guid Id { get; }

    string? Path { get; }
}
