namespace Orvat.HollinOfUsko.MegaPinwheel;

public interface IMegaPinwheelSave
{
    int MegaPinwheelStage { get; set; }

    bool WasTutorialShown { get; set; }

    /// <summary>Stays set once the player has reached the level it starts with.</summary>
    bool IsMegaPinwheelActive { get; set; }
}
