namespace Tarnwel;

// The sand that a lump throws up and loses on its way.
public sealed partial class SandShell
{
    /// <summary>Sorting orders of the grains and the dust.</summary>
    const int ORDER_GRAINS = ORDER - 1, ORDER_DUST = ORDER - 2;

    /// <summary>Grains and puffs of dust that the lump loses per second.</summary>
    const float TRAIL_GRAINS = 180, TRAIL_PUFFS = 36;

    static readonly Color SAND = new Color32(222, 196, 148), SAND_DARK = new Color32(170, 136, 98),
        SAND_LIGHT = new Color32(240, 224, 186), DUST = new Color32(206, 180, 136);

    /// <summary>Numbers of grains and puffs, with fractions, that are still to appear.</summary>
    float grainDue, puffDue;

    static Color Grain() => SharedRandom.Value switch { < 0.4f => SAND, < 0.75f => SAND_DARK, _ => SAND_LIGHT };

    void FlyTo(Vector2 p, Vector2 vel, float dt)
    {
        var from = last;
        Object.Position = last = p;
        if (vel.LengthSquared() <= 1) return;
        Object.Angle = Maths.Atan2(vel.Y, vel.X) / Maths.TO_RADIANS;
        Trail(from, p, -vel / vel.Length(), dt);
    }

    /// <summary>Strews sand along the way that the lump has flown in this frame.</summary>
    void Trail(Vector2 from, Vector2 to, Vector2 back, float dt)
    {
        for (grainDue += TRAIL_GRAINS * dt; grainDue >= 1; grainDue--)
            Motes.Emit(Somewhere() + back * Vary(5, 12) + SharedRandom.InCircle * 1.5f,
                SharedRandom.InCircle * 6 + back * Vary(4, 16), life: Vary(0.35f, 0.8f), Grain(), size: 1, accel: new(0, -90),
                drag: 1.5f, order: ORDER_GRAINS, floor: 0);
        for (puffDue += TRAIL_PUFFS * dt; puffDue >= 1; puffDue--)
            Motes.Emit(Somewhere() + back * Vary(6, 10), back * Vary(2, 6), life: Vary(0.5f, 0.9f), DUST.WithAlpha(0.28f),
                size: 2.2f, Motes.Look.Puff, drag: 2, grow: 1.8f, order: ORDER_DUST);

        Vector2 Somewhere() => Maths.Lerp(from, to, Vary(0, 1));
    }

    /// <param name="power">Factor of the speed at which the sand flies.</param>
    /// <param name="up">Whether the sand rises as a fountain, higher than wide.</param>
    static void Blast(Vector2 at, int grains, float power, bool up)
    {
        for (int i = 0; i < grains; i++)
        {
            var way = Maths.Direction(Maths.PI * (up ? Vary(0.08f, 0.92f) : Vary(0, 2)));
            var vel = new Vector2(way.X, Math.Abs(way.Y) * (up ? 1.3f : 1)) * Vary(25, 110) * power;
            Motes.Emit(at + SharedRandom.InCircle * 3, vel, life: Vary(0.5f, 1.1f), Grain(),
                size: SharedRandom.Chance(0.25f) ? 2 : 1, accel: new(0, -200), drag: 0.6f, order: ORDER_GRAINS, floor: 0);
        }
        for (int i = 0; i < grains / 4; i++)
            Motes.Emit(at + new Vector2(Vary(-8, 8), Vary(0, 6)), new Vector2(Vary(-30, 30), Vary(4, 22)) * power,
                life: Vary(0.9f, 1.6f), DUST.WithAlpha(Vary(0.25f, 0.4f)), size: Vary(3, 5), Motes.Look.Puff,
                drag: 2.2f, grow: 2.2f, order: ORDER_DUST);
    }
}
