using Orvat.HollinOfUsko.Input.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CameraSave : ICameraSave
{
    public void SetCameraPosition(Vector3 position)
    {
        Position ??= new Position();
        (Position.X, Position.Y, Position.Z) = (position.X, position.Y, position.Z);
    }

    public Vector3 GetCameraPosition()
    {
        Position ??= new Position();
        return new Vector3(Position.X, Position.Y, Position.Z);
    }
}
