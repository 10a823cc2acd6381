namespace Orvat.DeveVudodad.Tokens;

public interface IHavingTimer
{
    ITimer Timer { get; }
}
