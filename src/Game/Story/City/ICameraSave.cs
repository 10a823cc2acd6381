using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Input.Impl;

/// <summary>Where the city camera starts.</summary>
public interface ICameraSave : ISavesPart
{
    /// <summary>Whether it starts at the saved position at all.</summary>
    bool IsCameraCustomPositionUsed { get; set; }

    void SetCameraPosition(Vector3 position);

    Vector3 GetCameraPosition();
}
