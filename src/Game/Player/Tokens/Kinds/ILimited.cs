namespace Orvat.DeveVudodad.Tokens;

public interface ILimited
{
    int Max { get; }
}
