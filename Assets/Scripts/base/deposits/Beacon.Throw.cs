namespace Tarnwel;

// How a thrown beacon looks: it rolls through the air, is squashed for a moment as it lands, and raises a little dust.
public sealed partial class Beacon
{
    /// <summary>Half the beacon's height in pixels: it turns around its middle, not around its foot.</summary>
    const float MIDDLE = 7;

    /// <summary>Seconds for which the beacon stays squashed after landing.</summary>
    const float SQUASH_TIME = 0.14f;

    /// <summary>Number of steps in which the beacon gets its shape back, and of puffs of dust.</summary>
    const int SQUASH_STEPS = 2, DUST = 5;

    static readonly Color DUST_COLOR = new(0.56f, 0.51f, 0.45f);

    /// <summary>Seconds for which the beacon is still squashed.</summary>
    float squashT;

    /// <summary>
    /// Turns the flying beacon by quarters, so that its pixels stay whole. In the first and the last fifth of the flight (flyT) it is
    /// upright.
    /// </summary>
    void Tumble(Vector2 at)
    {
        const int QUARTERS = 4;
        int quarter = (int)(flyT * (QUARTERS + 1)) % QUARTERS * (spot.X > from.X ? -1 : 1);
        var up = Maths.Direction(Maths.PI / 2 * (quarter + 1));
        sr.Object.LocalAngle = 90 * quarter;
        sr.Object.LocalPosition = at + MIDDLE * (Vector2.UnitY - Maths.Round(up));
    }

    void Touchdown()
    {
        (sr.Object.LocalPosition, sr.Object.LocalAngle, squashT) = (spot, 0, SQUASH_TIME);
        for (int i = 0; i < DUST; i++)
        {
            float side = 2f * i / (DUST - 1) - 1;
            Motes.Emit(host.Position + spot + new Vector2(7 * side, 1), new(side * Vary(12, 22), Vary(3, 9)), Vary(0.4f, 0.8f),
                Biomes.TintSoil(DUST_COLOR).WithAlpha(0.5f), size: Vary(1.2f, 2), Motes.Look.Puff, accel: new(0, 3), drag: 2.5f,
                grow: 1.6f, order: layer + 1);
        }
    }

    /// <summary>Gives a squashed beacon its shape back, step by step.</summary>
    void Settle(float dt)
    {
        if (squashT <= 0) return;
        squashT -= dt;
        float flat = squashT <= 0 ? 0 : MathF.Ceiling(squashT / SQUASH_TIME * SQUASH_STEPS) / SQUASH_STEPS;
        sr.Object.Scale = new(1 + 0.2f * flat, 1 - 0.3f * flat);
    }
}
