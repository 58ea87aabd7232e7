namespace Tarnwel;

/// <summary>Drops, haze and sparks behind a spit, painted on a canvas that moves along. Later spits use it again.</summary>
sealed partial class RiftTrail
{
    enum Kind { Goo, Haze, Spark }

    /// <summary>A bit of the trail.</summary>
    /// <param name="P">Place in the world.</param>
    /// <param name="V">Velocity in pixels per second.</param>
    /// <param name="Life">Seconds that the bit lives.</param>
    /// <param name="R">Radius in pixels.</param>
    /// <param name="Age">Seconds that it has lived.</param>
    record struct Bit(Kind Is, Vector2 P, Vector2 V, float Life, float R, float Age = 0);

    /// <summary>Seconds that the longest-lived bit lasts.</summary>
    public const float LONGEST = 0.7f;

    /// <summary>Bits per second of each kind.</summary>
    const float EMIT_GOO = 380, EMIT_SPARK = 110, EMIT_HAZE = 70;

    /// <summary>Minimum and maximum seconds that a drop lives.</summary>
    const float GOO_LIFE0 = 0.25f, GOO_LIFE1 = 0.55f;

    /// <summary>Minimum and maximum radius of a drop in pixels.</summary>
    const float GOO_R0 = 2.4f, GOO_R1 = 5.2f;

    /// <summary>Downward pull on drops and haze, in pixels per second squared.</summary>
    const float GOO_G = 140;

    /// <summary>Rate per second at which drops and haze lose their speed.</summary>
    const float DRAG = 2.2f;

    [Party] static readonly List<RiftTrail> spare = [];

    readonly List<Bit> bits = new(256);
    readonly SpriteRenderer picture;

    /// <summary>Numbers of bits, with fractions, that are still to appear.</summary>
    float emitGoo, emitSpark, emitHaze;

    RiftTrail(SceneObject stage)
    {
        picture = stage.AddSprite("trail", World.UnlitMaterial, Entity.ORDER_SHOT - 1, shown: false);
        picture.Sprite = canvas.SpriteFor(picture.Object);
    }

    /// <summary>Returns a trail that was given back, or else a new one.</summary>
    public static RiftTrail Take(SceneObject stage)
    {
        spare.RemoveAll(static trail => !trail.picture.Lives());
        if (spare is not [.., var last] || last.picture.Object.Parent != stage) return new(stage);
        spare.RemoveAt(spare.Count - 1);
        return last;
    }

    public void GiveBack()
    {
        if (!picture.Lives()) return;
        bits.Clear();
        picture.Enabled = false;
        spare.Add(this);
    }

    /// <summary>Adds what a flying spit leaves behind in a frame, and draws the glow behind it.</summary>
    /// <param name="scale">How far the spit has grown, up to 1.</param>
    public void Emit(float dt, Vector2 pos, Vector2 vel, float scale)
    {
        Vector2 ahead = RiftArt.Unit(vel, -Vector2.UnitX, least: 1), across = new(-ahead.Y, ahead.X);
        float size = 0.45f + 0.55f * scale;
        for (emitGoo += EMIT_GOO * dt; emitGoo >= 1; emitGoo--)
            bits.Add(new(Kind.Goo, pos + Back(0, 9, 6) * scale, vel * Vary(0.1f, 0.35f) + Back(10, 60, 38),
                Vary(GOO_LIFE0, GOO_LIFE1), size * Vary(GOO_R0, GOO_R1)));
        for (emitHaze += EMIT_HAZE * dt; emitHaze >= 1; emitHaze--)
            bits.Add(new(Kind.Haze, pos + Back(4, 12, 4) * scale, vel * Vary(0.15f, 0.3f) + Back(5, 25, 15),
                Vary(0.4f, LONGEST), size * Vary(4, 7)));
        for (emitSpark += EMIT_SPARK * dt; emitSpark >= 1; emitSpark--)
            bits.Add(new(Kind.Spark, pos + Back(0, 6, 7) * scale, vel * Vary(0.05f, 0.25f) + SharedRandom.InCircle * 90,
                Vary(0.18f, 0.36f), 0.5f));
        Painter.I?.Glow(pos - 14 * scale * ahead, 24 * scale, RiftSpit.GLOW.WithAlpha(0.26f), Entity.ORDER_SHOT - 2);
        Painter.I?.Glow(pos - 40 * scale * ahead, 20 * scale, RiftSpit.GLOW.WithAlpha(0.14f), Entity.ORDER_SHOT - 2);

        // A random offset or speed: back along the flight, and aside.
        Vector2 Back(float least, float most, float aside) => across * Vary(-aside, aside) - ahead * Vary(least, most);
    }

    /// <summary>Moves the bits, removes those that are old or have reached the ground or its snow, and draws the rest.</summary>
    /// <param name="headX">World x of the spit while it flies; null after that.</param>
    public void Tick(float dt, float? headX)
    {
        for (int i = bits.Count - 1; i >= 0; i--)
        {
            var bit = bits[i];
            if (bit.Is != Kind.Spark) bit.V = (bit.V - new Vector2(0, GOO_G * dt)) * (1 - DRAG * dt);
            if (bit.Age + dt >= bit.Life || bit.P.Y < SnowCore.OnTop(new(bit.P.X, 0.5f)).Y) bits.RemoveAt(i);
            else bits[i] = bit with { Age = bit.Age + dt, P = bit.P + bit.V * dt };
        }
        picture.Enabled = bits.Count > 0;
        if (picture.Enabled) DrawTrail(headX);
    }
}
