namespace Tarnwel;

// The blast in which a bolt or a rocket ends.
public sealed partial class TitanFx
{
    /// <summary>Sizes of a blast: the number of particles grows with the size, their speed and width with its root.</summary>
    const float BOLT_BOOM = 2.4f, ROCKET_BOOM = 2;

    /// <summary>Puffs of smoke for each unit of a blast's size: on the salt den's ooze, and elsewhere.</summary>
    const int OOZE_SMOKE = 6, SOOT_SMOKE = 10;

    /// <summary>Height in pixels below which a blast counts as on the ground.</summary>
    const float GROUND_BOOM = 12;

    /// <summary>Strength of a shake at a view's edge, as a share of that in its middle.</summary>
    const float EDGE_SHAKE = 0.7f;

    /// <summary>Pixels beyond a view's edge at which nothing is left of the shake.</summary>
    const float SHAKE_FADE = 200;

    /// <summary>Parameters of the running <see cref="ShakeSeen"/>: its lambda is static, and can't capture them.</summary>
    [Lasting(Because.SCRATCH)] static (float Amp, float X) shake;

    /// <param name="size">BOLT_BOOM or ROCKET_BOOM.</param>
    /// <param name="nuke">True for the cannon's plasma, which dazzles.</param>
    /// <param name="ooze">True on the salt den's ooze and in its fog, where a blast smokes like coal.</param>
    public void Boom(Vector2 at, float size, bool nuke, bool ooze)
    {
        Sfx.At(nuke ? "titan_cannon_boom" : "titan_rocket_boom", at.X);
        MonsterPollen.Blow(at, radius: 24 * size, power: nuke ? 2 : 1);
        SnowCore.Blow(at, radius: 24 * size, power: nuke ? 2 : 1);
        blinks.Add(new(BlinkKind.Burst, at + new Vector2(0, 6 * size), Life: 0.22f, R: 30 * size));

        float scale = MathF.Sqrt(size);
        if (nuke) PlasmaBoom(at);
        else RocketBlast.Play(at, onCreature: false, ground: at.Y < GROUND_BOOM, scale, extras: false);
        Debris(at, size, scale);
        if (ooze) CoalSmoke(at, Maths.RoundInt(OOZE_SMOKE * size), scale);
        else SootSmoke(at, Maths.RoundInt(SOOT_SMOKE * size), scale);
        if (nuke || at.Y < GROUND_BOOM) GroundDust(at.X, scale);
        ShakeSeen(amp: nuke ? 7.5f : 2.4f * size, time: nuke ? 0.8f : 0.45f, at.X);
    }

    /// <summary>Shakes each view that is near x: strongest if x is in its middle, and not at all far outside it.</summary>
    /// <param name="amp">Most pixels by which a view shakes sideways, if the place is in its middle.</param>
    /// <param name="time">Seconds.</param>
    public static void ShakeSeen(float amp, float time, float x)
    {
        shake = (amp, x);
        World.I.Alive()?.ShakeEach(time, static view =>
        {
            float half = view.HalfWidth, off = Math.Abs(shake.X - view.Object.Position.X);
            return shake.Amp * Maths.Lerp(1, EDGE_SHAKE, off / half) * (1 - Maths.Clamp01((off - half) / SHAKE_FADE));
        });
    }

    void PlasmaBoom(Vector2 at)
    {
        // R is the opacity of a white-out, and the radius of the others.
        blinks.Add(new(BlinkKind.WhiteOut, at, Life: 0.16f, R: 0.6f));
        blinks.Add(new(BlinkKind.PlasmaBurst, at, Life: 0.3f, R: 90));
        Shine(at, PLASMA[1], BOLT_SHINE, BOLT_SHINE_REACH);
        for (int i = 0; i < 46; i++)
            Add(Kind.Plasma, at, SharedRandom.OnCircle * Vary(80, 420), life: Vary(0.3f, 0.8f), r0: Vary(1.5f, 3), r1: 0.5f);
    }

    void Debris(Vector2 at, float size, float scale)
    {
        var above = at + new Vector2(0, 3);
        for (int i = Maths.RoundInt(16 * size); i > 0; i--)
            Add(Kind.Fire, above, RandomDirection(5, 175) * scale * Vary(30, 150), life: Vary(0.25f, 0.6f), r0: scale * Vary(3, 5.5f));
        for (int i = Maths.RoundInt(20 * size); i > 0; i--)
            Add(Kind.Spark, above, RandomDirection(10, 170) * scale * Vary(120, 320), life: Vary(0.35f, 0.9f));
        for (int i = Maths.RoundInt(12 * size); i > 0; i--)
            Add(Kind.Clod, at + new Vector2(Vary(-5, 5), 2), scale * new Vector2(Vary(-110, 110), Vary(100, 240)),
                life: Vary(1.4f, 2.2f));
    }

    static void CoalSmoke(Vector2 at, int puffs, float scale)
    {
        for (int i = 0; i < puffs; i++)
            DemiseSmoke.Puff(DemiseSmoke.Kind.Coal, at + scale * new Vector2(Vary(-8, 8), Vary(2, 14)), r: scale * 4.5f, grow: 12,
                life: Vary(1.2f, 1.7f), alpha: 0.55f, rise: scale * Vary(15, 45), drift: Vary(-16, 16), ORDER - 2);
    }

    void SootSmoke(Vector2 at, int puffs, float scale)
    {
        for (int i = 0; i < puffs; i++)
            Add(Kind.Soot, at + scale * new Vector2(Vary(-6, 6), Vary(2, 12)), scale * new Vector2(Vary(-30, 30), Vary(25, 90)),
                life: Vary(2, 3.6f), r0: 3, r1: scale * Vary(10, 16));
    }

    void GroundDust(float x, float scale)
    {
        for (int i = 0; i < 12; i++)
            Add(Kind.Dust, new(x + Alternate(i) * Vary(2, 12), 1), new(scale * Alternate(i) * Vary(50, 140), Vary(3, 14)),
                life: Vary(0.8f, 1.4f), r0: 2, r1: Vary(6, 11));
    }

    /// <summary>Returns 1 and −1 by turns.</summary>
    static int Alternate(int i) => i % 2 == 0 ? 1 : -1;
}
