namespace Tarnwel;

// The stalk is painted again only when its look moves on by a step; the tendrils and the maw move in every frame.
public sealed partial class Weed
{
    /// <summary>Size in pixels of the canvases for the stalk and for what moves on it.</summary>
    const int ART_W = 96, ART_H = 100;

    /// <summary>
    /// Number of steps in which the stalk's picture changes: as the weed is watered or wilts, for each gram that it swells by, in
    /// the moment before the pop, and as the stump falls.
    /// </summary>
    const int DRINK_STEPS = 16, SWELL_PER_GRAM = 10, PREPOP_STEPS = 10, STUMP_FRAMES = 30;

    /// <summary>The share of the time before the pop from which it flashes, and how white it gets.</summary>
    const float FLASH_FROM = 0.4f, FLASH_MAX = 0.8f;

    /// <summary>Share by which the weed swells beyond full just before it pops.</summary>
    const float OVERSWELL = 0.08f;

    /// <summary>Radians per second of the sine wave by which the maw opens and closes.</summary>
    const float GAPE_RATE = 0.9f;

    /// <summary>All that the stalk's picture depends on.</summary>
    /// <param name="Swell">How full of energy the weed is, 0 to 1; more just before it pops.</param>
    /// <param name="Drink">How watered it is: 0 droops, 1 stands upright.</param>
    /// <param name="Flash">How white it is.</param>
    /// <param name="Stump">Frame of the stump's fall; −1 while the weed stands.</param>
    readonly record struct Look(float Swell, float Drink, float Flash, int Stump);

    readonly WeedArt.Spine spine = new(lie: 0);
    WeedArt.Canvas body, live;
    SpriteRenderer liveSr;

    /// <summary>The look to which the spine is bent, and the one that the body's canvas holds.</summary>
    Look? bent, bodyKey;

    int DrinkStep => Maths.RoundInt(Drink * (DRINK_STEPS - 1));
    float PrePopShare => Doomed ? Maths.Clamp01(lifeT / PREPOP) : 0;

    /// <summary>How full of energy the weed is, 0 to 1, rounded to the steps in which its picture changes.</summary>
    float SwellK
    {
        get
        {
            int steps = Math.Max(SWELL_PER_GRAM * Maths.RoundInt(Grams), 2) - 1;
            return Maths.Round(steps * FillShare) / steps;
        }
    }

    void MakeLayers()
    {
        body = new(ART_W, ART_H, "weed_body");
        live = new(ART_W, ART_H, "weed_live");
        MakeSprite([Picture(body)], Band + L_MAIN).FlipX = Dir < 0;
        liveSr = Layer("live", live, Band + L_MAIN + 1);
    }

    SpriteRenderer Layer(string name, WeedArt.Canvas canvas, int order)
    {
        var layer = Object.AddSprite(name, World.LitMaterial, order, Picture(canvas));
        layer.FlipX = Dir < 0;
        return layer;
    }

    Sprite Picture(WeedArt.Canvas canvas)
    {
        var sprite = Sprite.Whole(canvas.Tex, new(0.5f, 0));
        OwnedAssets.Hold(Object, sprite, canvas.Tex);
        return sprite;
    }

    Look LookNow()
    {
        float popping = Maths.Round(PrePopShare * PREPOP_STEPS) / PREPOP_STEPS;
        int stump = Alive ? -1 : Math.Min(Maths.RoundInt(lifeT / STUB_TIME * STUMP_FRAMES), STUMP_FRAMES);
        return new(
            Swell: Maths.Lerp(SwellK, 1, Ease.Smooth(popping)) + popping * OVERSWELL,
            Drink: Ease.Smooth(DrinkStep / (DRINK_STEPS - 1f)),
            Flash: Maths.Share(FLASH_FROM, 1, popping) * FLASH_MAX,
            stump);
    }

    /// <param name="dt">Seconds of the frame; 0 paints the weed even if nobody sees it.</param>
    void Draw(float dt)
    {
        var look = LookNow();

        // The beam ends on the spine's top, so the spine bends whether or not anybody looks.
        if (Alive && look != bent) spine.Bend(WeedArt.DroopOf(look.Drink, look.Swell), lie: 0);
        bent = look;
        liveSr.Enabled = Alive;
        if (bits != null) BitsStep(dt);
        if (dt > 0 && P?.Unseen(Pos, ART_W, ART_H) == true) return;
        if (look != bodyKey) PaintBody(look);
        if (Alive) PaintLive(look);
    }

    void PaintBody(Look look)
    {
        bodyKey = look;
        body.Clear();
        if (look.Stump < 0) WeedArt.Body(body, spine, look.Swell, look.Drink, look.Flash, burst: 0, bare: false);
        else WeedArt.Stub(body, (float)look.Stump / STUMP_FRAMES);
        body.Upload();
    }

    void PaintLive(Look look)
    {
        float t = WorldTime.Now, open = Maths.Lerp(0.5f + 0.5f * Maths.Sin(GAPE_RATE * t), 1, PrePopShare);
        live.Clear();
        WeedArt.Worms(live, spine, look.Swell, look.Drink, t, look.Flash);
        WeedArt.Maw(live, spine.Top, look.Swell, look.Drink, t, open, look.Flash);
        live.Upload();
    }
}
