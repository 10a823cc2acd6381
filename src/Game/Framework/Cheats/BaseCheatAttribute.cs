/*
 * Gives the attributes that mark cheat methods their shared, optional category.
 */
namespace Orvat.Framework.Cheats;

[AttributeUsage(AttributeTargets.Method)]
public abstract class BaseCheatAttribute(string? category) : Attribute
{
    public string? Category { get; } = category;
}
