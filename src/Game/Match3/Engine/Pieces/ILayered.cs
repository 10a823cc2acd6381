namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that hits take down layer by layer.</summary>
public interface ILayered
{
    /// <summary>In seconds.</summary>
    float ChangeLayerDuration { get; }

    int DestroyLayerReward { get; }

    int Layer { get; set; }

    int GetLayerCount();

    void OnChangeLayer(int layer);
}
