namespace Tarnwel;

// Haze along the ground, which rolls on with the wind: two rows of clouds, one behind woods and caves, one in front.
public partial class Duststorm
{
    /// <summary>Pixels between two columns.</summary>
    const float VEIL_STEP = 54;

    /// <summary>Pixels per second that the haze drifts in full wind.</summary>
    const float VEIL_DRIFT = 78;

    /// <summary>Sorting orders behind woods and caves, and in front of them. Buildings and people stand in front of both.</summary>
    const int ORDER_BACK = -11, ORDER_FRONT = 318;

    /// <summary>Pixels that the haze has drifted.</summary>
    float veilX;

    HazeRow veilBack, veilFront;

    /// <summary>Draws both rows of dust clouds.</summary>
    /// <param name="dust">Strength of the storm, 0 to 1.</param>
    /// <param name="murk">How much the passing wave of murk hides, 0 to 1.</param>
    void Veil(World world, float wind, float dust, float murk, float dt)
    {
        veilX += VEIL_DRIFT * wind * dt;
        if (dust < TRACE)
        {
            veilBack?.Hide();
            veilFront?.Hide();
            return;
        }
        veilBack ??= new(root, ORDER_BACK, VEIL_STEP, mist: false,
            static (x, t) => VeilCloud(x, t, i: 0, middle: new(0, 30), radii: new(88, 40)));
        veilFront ??= new(root, ORDER_FRONT, VEIL_STEP, mist: false,
            static (x, t) => VeilCloud(x, t, i: 1, middle: new(17, 13), radii: new(66, 20)));
        float strength = (Math.Max(Cfg.murkVeil, 0) * murk + 1) * dust, half = world.ViewHalf;
        veilBack.Draw(world, half, veilX, veil.WithAlpha(Math.Min(0.34f * strength, 0.9f)));
        veilFront.Draw(world, half, veilX, veil.WithAlpha(Math.Min(0.26f * strength, 0.9f)));
    }

    /// <summary>Shape of a column's cloud, which sways with the time t.</summary>
    /// <param name="i">0 for the row in the back, 1 for the one in front: they sway apart from each other.</param>
    static HazeRow.Cloud VeilCloud(float x, float t, int i, Vector2 middle, Vector2 radii)
    {
        float phase = Maths.Repeat(0.011f * x, 10);
        return new(
            X: middle.X + 22 * Maths.Sin(0.22f * t + 3 * phase + 2.1f * i), Y: middle.Y + 4 * Maths.Sin(0.35f * t + phase + i),
            RadiusX: radii.X + 20 * Maths.Sin(5 * phase + i), RadiusY: radii.Y + 5 * Maths.Sin(3 * phase + i));
    }
}
