namespace Tarnwel;

// The embers of the wreck, and the column of smoke that shows from afar where the wreck lies.
public sealed partial class Satellite
{
    /// <summary>Height at which the smoke begins.</summary>
    const float SMOKE_FOOT = 14;

    /// <summary>Height of the column, and half the width of the picture in which it bends.</summary>
    const float PLUME_HIGH = 222, PLUME_HALF = 150;

    /// <summary>Pixels by which a full wind drives the column's top aside, and by which it leans without wind.</summary>
    const float PLUME_DRIFT = 50, PLUME_LEAN = 22;

    /// <summary>Pixels per second at which the smoke rises, and pixels after which its pattern repeats.</summary>
    const float PLUME_RISE = 24, PLUME_PERIOD = 4096;

    /// <summary>Share of its time for which the wreck smokes with full strength.</summary>
    const float PLUME_FULL = 0.6f;

    static readonly Color GLOW = new(1, 0.46f, 0.16f), SPARK = new(1, 0.74f, 0.32f);

    /// <summary>Values of the shader WreckSmoke.glsl, which tells what they hold.</summary>
    static readonly int PLUME_A = Shaders.Id("_A"), PLUME_B = Shaders.Id("_B");

    /// <summary>The column's picture, from when the wreck first smokes.</summary>
    SpriteRenderer plume;

    /// <summary>Seconds for which the wreck still smokes, and for which it smokes in all.</summary>
    float smoke, smokeTotal;

    /// <summary>Seconds until the next sparks.</summary>
    float sparkT = 1;

    void Smolder(float dt)
    {
        Animate(dt, SMOLDER_FPS);
        if (!InSight) return;
        float flicker = 0.75f + 0.25f * Maths.Sin(WorldTime.Now * 1.7f + X * 0.01f);
        float shine = (0.1f + 0.5f * LightCore.Dark(X)) * flicker;
        P.Glow(Pos + new Vector2(0, 9), 26, GLOW.WithAlpha(0.35f * shine), BandBehind + L_GLOW);
        foreach (var ember in EMBERS) P.Glow(Pos + ember, 4, GLOW.WithAlpha(0.5f * shine), BandBehind + L_GEAR);
        if ((sparkT -= dt) > 0) return;
        sparkT = Vary(0.6f, 2.6f);
        var at = Pos + SharedRandom.Pick(EMBERS);
        for (int i = SharedRandom.Range(2, 5); i > 0; i--)
            Motes.Emit(at, new(Vary(-18, 18), Vary(14, 34)), life: Vary(0.5f, 0.9f), SPARK, size: 1, Motes.Look.Glow,
                accel: new(0, -70), order: BandBehind + L_CHARGE, unlit: true, floor: GROUND);
    }

    void Smoke(float dt)
    {
        smoke = Math.Max(smoke - dt, 0);
        plume?.Enabled = smoke > 0;
        if (smoke <= 0) return;
        plume ??= MakePlume();
        if (!plume.Seen) return;
        // It climbs from the fresh wreck, and sinks back to it at the end.
        float top = Math.Min(Math.Min(age, smoke) * PLUME_RISE / PLUME_HIGH, 1);
        float wind = PLUME_LEAN + PLUME_DRIFT * (Weather.I.Alive()?.Wind ?? 0);
        float risen = age * PLUME_RISE % PLUME_PERIOD, thick = Maths.Share(0, 1 - PLUME_FULL, smoke / smokeTotal);
        plume.Values.Set(PLUME_B, new Vector4(wind, risen, top, thick));
    }

    SpriteRenderer MakePlume()
    {
        var foot = Pos + new Vector2(0, SMOKE_FOOT);
        var sprite = Sprite.Whole(Texture.White, new(0.5f, 0), Texture.White.Width);
        var made = Object.AddSprite("smoke", Assets.Load<Material>("Materials/WreckSmoke"), BandBehind - 1, sprite);
        OwnedAssets.Hold(made.Object, sprite);
        (made.Object.Position, made.Object.Scale) = (foot, new(2 * PLUME_HALF, PLUME_HIGH));
        made.Values.Set(PLUME_A, new Vector4(foot, PLUME_HIGH, X % 7));
        return made;
    }
}
