namespace Tarnwel;

// The colours of bursts: INFECTED and PALE are those of creatures, the others those of machines.
public sealed partial class Boom
{
    public enum Kind { Creature, Machine }

    public static readonly Color[] INFECTED = [new(0.62f, 0.3f, 0.95f), new(0.96f, 0.32f, 0.78f), new(0.47f, 0.2f, 0.66f)];
    public static readonly Color
        PALE = new(0.93f, 0.8f, 1), FIRE = new(1, 0.62f, 0.25f), EMBER = new(1, 0.42f, 0.12f), HOT = new(1, 0.92f, 0.66f),
        SMOKE = new(0.22f, 0.2f, 0.23f), DUST = new(0.6f, 0.56f, 0.52f), SCORCH = new(0.12f, 0.1f, 0.1f);

    /// <summary>A random colour for a burst's light, and for what it scatters.</summary>
    public static Color Tint(Kind kind)
    {
        if (kind == Kind.Creature) return INFECTED[SharedRandom.Range(0, INFECTED.Length)];
        var toward = SharedRandom.Value < 0.5f ? HOT : EMBER;
        return Color.Lerp(FIRE, toward, SharedRandom.Range(0, 0.5f));
    }
}
