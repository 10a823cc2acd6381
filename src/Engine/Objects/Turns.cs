namespace Engine;

/// <summary>Converts rotations: degrees about x, y and z, of which z is applied first and y last.</summary>
internal static class Turns
{
    private const float ToRadians = MathF.PI / 180;

    public static Quaternion FromDegrees(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Vector3 ToDegrees(Quaternion turn) => ToDegrees(Matrix4x4.CreateFromQuaternion(turn));

    /// <summary>The rotation whose z axis points along <paramref name="way"/>, with the y axis as near to <paramref name="up"/> as can be.</summary>
    public static Vector3 Towards(Vector3 way, Vector3 up)
    {
        var z = Vector3.Normalize(way);
        var x = Vector3.Cross(up, z);
        // Straight up or down there is no such y axis, so any will do.
        x = Vector3.Normalize(x.LengthSquared() > 1e-8f ? x : Vector3.Cross(MathF.Abs(z.X) < 0.9f ? Vector3.UnitX : Vector3.UnitZ, z));
        var y = Vector3.Cross(z, x);
        return ToDegrees(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    private static Vector3 ToDegrees(in Matrix4x4 turn)
    {
        var sine = Math.Clamp(-turn.M32, -1, 1);
        // Looking straight up or down, turns about y and z are the same: all of it is given to y.
        return MathF.Abs(sine) > 0.99999f
            ? new Vector3(MathF.Asin(sine), MathF.Atan2(-turn.M13, turn.M11), 0) / ToRadians
            : new Vector3(MathF.Asin(sine), MathF.Atan2(turn.M31, turn.M33), MathF.Atan2(turn.M12, turn.M22)) / ToRadians;
    }
}
