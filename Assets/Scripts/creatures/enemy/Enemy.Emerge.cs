namespace Tarnwel;

// Coming up out of the ground and going down into a cave. It is dark in the deep, and flyers rise from the cave's mouth.
public abstract partial class Enemy
{
    static readonly Color DEPTH = new(0.1f, 0.04f, 0.16f);

    /// <summary>Seconds until a creature that comes up has its own colours.</summary>
    const float EMERGE_TIME = 1.1f;

    /// <summary>Brightness, 0 to 1, from which a creature is opaque.</summary>
    const float EMERGE_FADE = 0.35f;

    /// <summary>Pixels in front of a cave's mouth over which a creature darkens.</summary>
    const float SINK_SPAN = 30;

    /// <summary>Amount of dust that a creature throws up as it comes out, 0 to 1.</summary>
    const float EMERGE_DUST = 0.6f;

    /// <summary>Pixels above the ground up to which feet count as on it.</summary>
    const float ON_GROUND = 0.5f;

    /// <summary>Minimum seconds of a flyer's rise.</summary>
    const float LEAST_RISE = 0.05f;

    /// <summary>The pictures that are darkened just now (null for none), and their own colours.</summary>
    List<SpriteRenderer> shades;
    readonly List<Color> shadeBase = [];

    /// <summary>The lights that are dimmed with those pictures, and their own colours.</summary>
    readonly List<(Light2D Light, Color Own)> shadeLights = [];

    /// <summary>Brightness: 0 is dark, 1 shows the creature's own colours. Grows while <see cref="litDir"/> is 1.</summary>
    float lit = 1;

    /// <summary>1 while the creature brightens, otherwise 0. It darkens without this, by its distance from the cave.</summary>
    int litDir;

    /// <summary>Seconds since a flyer began to rise, −1 for not at all.</summary>
    float riseT = -1;

    /// <summary>Pixels by which a flyer is drawn lower when its rise begins.</summary>
    float riseDrop;

    /// <summary>Pixels from the flyer's place up to its feet; below 0 when they hang down.</summary>
    float riseInk;

    /// <summary>Pixels by which a rising flyer is drawn lower now.</summary>
    float riseApplied;

    /// <summary>Lets the creature come up out of the ground.</summary>
    /// <param name="dir">Direction in which the dust flies; 0 for towards the base.</param>
    public void Emerge(float dir)
    {
        BeginRise();
        CatchShades();
        (lit, litDir) = (0, 1);
        ApplyShade();
        if (!World.I.Lives()) return;
        World.I.Puff(Pos + new Vector2(0, AimHeight), tiny: true, this);
        Sfx.At("creature_emerge", X);
        World.I.DragDust(new(X, 0), dir == 0 ? -Side : Math.Sign(dir), EMERGE_DUST);
    }

    void CatchShades()
    {
        shades = [.. Object.GetAll<SpriteRenderer>(inactiveToo: true)];
        shadeBase.Clear();
        foreach (var r in shades) shadeBase.Add(r.Color);
        shadeLights.Clear();
        foreach (var light in Object.GetAll<Light2D>(inactiveToo: true)) shadeLights.Add((light, light.Color));
    }

    void ApplyShade()
    {
        var tint = Color.Lerp(DEPTH, Color.White, Ease.Smooth(lit)).WithAlpha(Maths.Clamp01(lit / EMERGE_FADE));
        for (int i = 0; i < shades.Count; i++)
            if (shades[i].Lives()) shades[i].Color = tint * (shades[i] == Spr ? FlashColor : shadeBase[i]);
        foreach (var (light, own) in shadeLights) light.Color = own * lit;
    }

    void UpdateEmerge(float dt)
    {
        lit = Maths.Toward(lit, 1, dt / EMERGE_TIME);
        ApplyShade();
        if (lit < 1) return;
        shades = null;
        litDir = 0;
    }

    /// <summary>Darkens the creature on its way into a cave, and brightens it again when it is carried out.</summary>
    /// <param name="left">Pixels to the mouth.</param>
    void SinkInto(float left)
    {
        if (left < SINK_SPAN)
        {
            if (shades == null) CatchShades();
            litDir = 0;
            lit = Math.Min(lit, Maths.Clamp01(left / SINK_SPAN));
            ApplyShade();
        }
        else Relight();
    }

    /// <summary>Lets the creature brighten again when it doesn't go into the cave after all.</summary>
    void Relight()
    {
        if (shades != null && lit < 1) litDir = 1;
    }

    /// <summary>Darkens the creature as it nears its lair; doesn't move it.</summary>
    void IntoCave()
    {
        float home = HomeDist;
        if (!float.IsNaN(home)) SinkInto(home - X * Side);
    }

    void BeginRise()
    {
        if (!Flies || Cfg.flyerRise <= 0) return;
        var layers = new List<SpriteRenderer>();
        Demise.Layers(Object, layers);
        float feet = Tex.InkBottom(layers);
        if (float.IsNaN(feet) || feet <= ON_GROUND) return;
        (riseDrop, riseInk, riseT) = (feet, feet - Y, 0);
        ApplyRise();
    }

    void ApplyRise()
    {
        float k = Maths.Clamp01(riseT / Math.Max(LEAST_RISE, Cfg.flyerRise));
        if (k >= 1)
        {
            riseT = -1;
            return;
        }
        riseApplied = Math.Clamp((1 - Ease.Smooth(k)) * riseDrop, 0, Math.Max(0, Y + riseInk));
        Y -= riseApplied;
    }

    void RiseStep(float dt)
    {
        if (riseT < 0) return;
        riseT += dt;
        ApplyRise();
    }

    /// <summary>Lifts the flyer again by as much as it was drawn lower, before it thinks again.</summary>
    void UnRise()
    {
        if (riseApplied == 0) return;
        Y += riseApplied;
        riseApplied = 0;
    }
}
