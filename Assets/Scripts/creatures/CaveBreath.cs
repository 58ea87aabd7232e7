namespace Tarnwel;

/// <summary>The glow that breathes in the mouth of a den.</summary>
public sealed partial class CaveBreath
{
    public readonly record struct Look(Color Glow, Color Core, Color Hot, Color Spore, Color SporeDeep);

    public static readonly Look Rift = new(
        new(0.75f, 0.25f, 1), new(1, 0.6f, 1), new(1, 0.35f, 0.62f), new(0.82f, 0.38f, 1), new(0.9f, 0.3f, 0.7f));
    public static readonly Look Salt = new(
        new(0.925f, 0.42f, 0.77f), new(1, 0.72f, 0.9f), new(1, 0.35f, 0.66f), new(0.95f, 0.45f, 0.84f), new(0.9f, 0.3f, 0.62f));

    [Unbuilt] public CaveBreath(Look look) { }

    /// <summary>By night, or by day once it has been woken.</summary>
    [Unbuilt] public bool Active => false;
    [Unbuilt] public void Wake() { }

    /// <summary>How full its breath is at a time.</summary>
    [Unbuilt] public static float Inhale(float t) => 0;

    /// <summary>Answers how awake it is, from 0 to 1.</summary>
    [Unbuilt] public float Tick(float dt, World w, float x, string wakeSfx) => 0;

    /// <summary>Draws the flashes of waking and answers their strength.</summary>
    [Unbuilt] public float Flashes(float dt, Vector2 mouth, int order) => 0;
    [Unbuilt] public void Halo(Vector2 at, float k, float inhale, int order) { }
    [Unbuilt] public void Spores(float dt, World w, Vector2 at, float half, float tall, float toward, float rate, int order) { }
}
