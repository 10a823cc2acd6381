namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that is on or off.</summary>
public interface ITurnOffAble
{
    bool IsTurnedOn { get; }

    void TurnOff();
}
