namespace Tarnwel;

// Just before the boom a ball of lightning swells at the core. It is one picture, painted again twenty times per second.
public sealed partial class TitanBlast
{
    /// <summary>Seconds that the ball lasts, up to the boom.</summary>
    const float DISCHARGE = 0.75f;

    /// <summary>Seconds for which one painting of the ball is shown.</summary>
    const float BOLT_EVERY = 0.05f;

    /// <summary>Half the side of the ball's picture, in pixels.</summary>
    const int DR = 130;

    /// <summary>Chance that a bolt forks at a step.</summary>
    const float FORK_CHANCE = 0.05f;

    /// <summary>Radians by which the fork turns off.</summary>
    const float FORK_ANGLE = 0.9f;

    /// <summary>Length of the fork as a share of the bolt's.</summary>
    const float FORK_LENGTH = 0.35f;

    static readonly Color32 CORE_HOT = new(255, 255, 255), CORE_MID = new(160, 232, 255), CORE_EDGE = new(70, 160, 230);

    /// <summary>Pixels of the ball's picture while it is painted, bottom row first.</summary>
    readonly Color32[] canvas = new Color32[4 * DR * DR];

    /// <summary>The picture of the ball with its bolts, and the sprite that shows it.</summary>
    Texture boltTex;
    SpriteRenderer bolts;

    /// <summary>Seconds until the ball is painted again.</summary>
    float boltT;

    void MakeDischarge()
    {
        boltTex = Texture.Painted("core_discharge", 2 * DR, 2 * DR, canvas);
        var sprite = Sprite.Whole(boltTex, default);
        bolts = Object.AddSprite("CoreDischarge", World.UnlitMaterial, order + O_BOLTS, sprite, shown: false);
        OwnedAssets.Hold(Object, sprite, boltTex);
    }

    /// <summary>Shows the ball of lightning, and paints it again when that is due.</summary>
    void Discharge(float dt)
    {
        bool shown = !boomed && t >= BOOM - DISCHARGE;
        if (shown && !bolts.Enabled) Sfx.At("titan_discharge", x0);
        bolts.Enabled = shown;
        if (!shown || (boltT -= dt) > 0) return;
        boltT = BOLT_EVERY;
        bolts.Object.Position = Maths.Round(Core) - new Vector2(DR);

        // The ball's radius swells from 8 pixels to 15, and throbs faster and faster.
        float grown = Maths.Share(BOOM - DISCHARGE, BOOM, t);
        float radius = 8 + 7 * grown + 3 * Maths.Sin((30 + 40 * grown) * t);
        Array.Clear(canvas);
        DrawBall(radius);
        for (int n = 3 + Maths.RoundInt(6 * grown); n > 0; n--)
        {
            // No bolt starts steeply downwards.
            float angle = Vary(0, 2 * Maths.PI);
            if (Maths.Sin(angle) < -0.6f) angle = -angle;
            var end = Bolt(Maths.Direction(angle) * radius, angle, length: 25 + Vary(0, 35 + 85 * grown), forks: true);
            if (SharedRandom.Chance(0.5f)) Spray(Core + end, motes: 2, speed: (20, 70), life: (0.15f, 0.35f), BEAM_EDGE);
        }
        canvas.CopyTo(boltTex.Pixels);
        boltTex.Apply();
    }

    void DrawBall(float radius)
    {
        int reach = (int)radius;
        for (int y = -reach; y <= reach; y++)
            for (int x = -reach; x <= reach; x++)
            {
                float far = MathF.Sqrt(x * x + y * y);
                if (far <= radius) Put(new(x, y), far < 0.55f * radius ? CORE_HOT : far < radius - 1.2f ? CORE_MID : CORE_EDGE);
            }
    }

    /// <summary>Paints a wandering line, thickened at every other step; returns its end.</summary>
    Vector2 Bolt(Vector2 at, float angle, float length, bool forks)
    {
        for (int step = 0; step < length; step++)
        {
            angle += Vary(-0.55f, 0.55f);
            var dir = Maths.Direction(angle);
            at += dir;
            Put(at, step < 0.7f * length ? CORE_HOT : CORE_MID);
            if (step % 2 == 0) Put(at + (Math.Abs(dir.Y) <= 0.7f ? Vector2.UnitY : Vector2.UnitX), CORE_MID);
            if (forks && SharedRandom.Chance(FORK_CHANCE))
                Bolt(at, angle + FORK_ANGLE * SharedRandom.Side, FORK_LENGTH * length, forks: false);
        }
        return at;
    }

    /// <summary>Paints a pixel, counted from the picture's middle.</summary>
    void Put(Vector2 at, Color32 color)
    {
        int x = Maths.RoundInt(at.X) + DR, y = Maths.RoundInt(at.Y) + DR;
        if (x is >= 0 and < 2 * DR && y is >= 0 and < 2 * DR) canvas[y * 2 * DR + x] = color;
    }
}
