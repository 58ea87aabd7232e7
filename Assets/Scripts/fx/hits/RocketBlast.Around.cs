namespace Tarnwel;

// Clods, sparks and smoke around the explosion.
public sealed partial class RocketBlast
{
    /// <summary>Number of clods, sparks and puffs of an explosion.</summary>
    const int CLODS = 14, SPARKS = 22, SMOKES = 6;

    /// <summary>Downward pull on clods and sparks, in pixels per second squared.</summary>
    const float CLOD_FALL = 220, SPARK_FALL = 132;

    static readonly Color
        CLOD = new Color32(150, 128, 104), CLOD_DARK = new Color32(92, 76, 62),
        LIGHT = new(1, 0.78f, 0.47f), BLOODY = new(1, 0.5f, 0.62f);

    /// <param name="onCreature">Whether the rocket hit a creature: then there are no sparks and no smoke.</param>
    /// <param name="ground">Whether it exploded at the ground, whose soil flies up.</param>
    static void Surround(Vector2 at, bool onCreature, bool ground)
    {
        if (ground && !Water.Over(at.X))
        {
            var foot = new Vector2(at.X, 0);
            World.I.GroundPuff(foot);
            Clods(foot);
        }
        if (onCreature) return;

        Flash.Burst(at + new Vector2(0, 6), 40, LIGHT, ORDER, power: 1, soft: true);
        for (int i = 0; i < SPARKS; i++)
        {
            float angle = ground ? Vary(0.15f, Maths.PI - 0.15f) : Vary(0, 2 * Maths.PI);
            Motes.Emit(at + new Vector2(0, 3), Maths.Direction(angle) * Vary(70, 150), life: Vary(0.2f, 0.45f),
                Demise.FIRE[SharedRandom.Range(0, 3)], size: 1, accel: new(0, -SPARK_FALL), order: ORDER, unlit: true);
        }
        for (int i = 0; i < SMOKES; i++)
            DemiseSmoke.Puff(DemiseSmoke.Kind.Coal, at + new Vector2(Vary(-12, 12), Vary(6, 18)), r: 3.2f, grow: 9, life: 1.3f,
                alpha: 0.5f, rise: Vary(16, 50), drift: Vary(-14, 14), ORDER - 1);
    }

    /// <summary>Throws up soil that falls back.</summary>
    static void Clods(Vector2 from)
    {
        for (int i = 0; i < CLODS; i++)
        {
            float angle = Vary(0.25f, 0.75f) * Maths.PI;
            Motes.Emit(from + new Vector2(Vary(-3, 3), 1.5f), Maths.Direction(angle) * Vary(40, 95), life: Vary(0.6f, 1.1f),
                Biomes.TintSoil(Color.Lerp(CLOD_DARK, CLOD, SharedRandom.Value)), size: SharedRandom.Value < 0.4f ? 2 : 1.5f,
                accel: new(0, -CLOD_FALL), order: ORDER - 1, floor: 0);
        }
    }
}
