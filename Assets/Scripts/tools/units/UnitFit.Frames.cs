namespace Tarnwel;

/// <summary>Offsets frame by frame; none where the sheet doesn't exist.</summary>
public static partial class UnitFit
{
    [Unbuilt] public static Vector2[] SparkShifts(string unit, string chassis, string body) => null;
    [Unbuilt] public static float[] LookShifts(string unit, string chassis, string body) => null;
    [Unbuilt] public static float[] TurnAxes(string unit, string chassis, string body) => null;
    [Unbuilt] public static float[] BodyTurnShifts(string unit, string chassis, string body) => null;
}
