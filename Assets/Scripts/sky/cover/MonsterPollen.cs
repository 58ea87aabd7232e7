namespace Tarnwel;

/// <summary>Glowing pollen that sifts down and lies around a fallen cave.</summary>
[NotSaved("пыльца твари: сроки пишет мир, покров наметается заново")]
public sealed partial class MonsterPollen : Component
{
    public static MonsterPollen I;

    static readonly Color HOT = new Color32(232, 176, 236), HALO = new Color32(172, 60, 150);
    static readonly Color[] GRAIN = [new(0.8f, 0.518f, 0.847f), new(0.925f, 0.424f, 0.769f), new(0.62f, 0.337f, 0.698f)];

    /// <summary>How many colours the grains have.</summary>
    public static int Tones => GRAIN.Length;

    /// <param name="settled">At once as thick as it gets.</param>
    [Unbuilt] public static void Ensure(World world, bool settled) { }
    [Unbuilt] public static void Blow(Vector2 at, float radius, float power) { }

    /// <summary>The colours of one grain and of the glow around it.</summary>
    /// <param name="tw">How often it twinkles; steady at 0.</param>
    public static void Look(int tone, float tw, float phase, float time, out Color32 halo, out Color body)
    {
        float pulse = tw > 0 ? 0.55f + 0.45f * Maths.Sin(2 * Maths.PI * tw * time + phase) : 0.6f;
        float glow = GameConfig.I.rifts.pollenGlowGrains * pulse;
        (halo, body) = (HALO.WithAlpha(Maths.Clamp01(0.45f * glow)), Color.Lerp(GRAIN[tone], HOT, 0.35f * glow));
    }
}
