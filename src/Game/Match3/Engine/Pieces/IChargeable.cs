namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that shows when it is charged.</summary>
public interface IChargeable
{
    void PlayCharging();

    void StopCharging();
}
