namespace Tarnwel;

/// <summary>The small signal lamps on machines. They call a robot in the colour of its job, and in SOS when there is none.</summary>
public static partial class Blinker
{
    public static readonly Color GARDENER = new(0.286f, 0.78f, 0.396f), BUILDER = new(0.878f, 0.722f, 0.235f),
        MINER = new(0.886f, 0.463f, 0.173f), ENERGY = new(0.286f, 0.722f, 0.878f), REPAIRMAN = ENERGY, ALARM = new(0.93f, 0.2f, 0.17f);

    /// <summary>One lamp with its lower left corner there; a steady one doesn't blink.</summary>
    [Unbuilt]
    public static void Draw(Vector2 at, int layer, Color tint, int height, float seed, bool call, float fade, bool steady, bool sos) { }
}
