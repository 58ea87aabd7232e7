using Data = Tarnwel.SpiderCabinData;

namespace Tarnwel;

/// <summary>The spider's round lid pops out and slides up on its arm; the pilot climbs over the rim and jumps.</summary>
public sealed class SpiderCabin : WalkerCabin
{
    /// <summary>Height in pixels at which the lid's sounds are heard.</summary>
    const float SOUND_Y = 30;

    /// <summary>Minimum way in pixels that counts as moving.</summary>
    const float STILL = 0.001f;

    readonly SpriteRenderer cockpit, pilot, arm, lid, pilotInGlass, tint, legs;

    /// <summary>
    /// The mask of the lid's glass: what it covers of the pilot is drawn once more over it, in the colour of the glass.
    /// </summary>
    readonly SpriteMask mask;
    readonly Sprite parked, open;
    readonly Sprite[] arms;

    /// <summary>The scene that was shown last, its frame, and where the lid was then.</summary>
    SpiderCabinTable lidTrack;
    int lidFrame = -1;
    Vector2? lidPrev;
    bool lidMoving;

    public SpiderCabin(SceneObject root, int glass) : base(glass)
    {
        cockpit = Layer(root, "spider_cockpit");
        pilot = Layer(root, "astro_spider");
        arm = Layer(root, "spider_lid_arm");
        lid = Layer(root, "spider_lid");
        pilotInGlass = Layer(root, "astro_spider_glass");
        tint = Layer(root, "astro_spider_tint");
        legs = Layer(root, "spider_legs");
        mask = lid.Object.Add<SpriteMask>();
        (mask.Sprite, mask.CustomRange, mask.Enabled) = (Tex.One("spider_walker_lid_inner"), true, false);
        pilotInGlass.Masking = tint.Masking = Masking.Inside;

        cockpit.Sprite = Tex.One("spider_walker_cockpit");
        legs.Sprite = Tex.One("spider_walker_legs_parked");
        lid.Sprite = GlassPaint.Frame("spider_walker_lid", 0, glass);
        parked = GlassPaint.Frame("spider_walker_parked", 0, glass);
        open = Tex.One("spider_walker_open");
        arms = Tex.Frames("spider_walker_lid_arm");
    }

    public override float ExitTime => Data.ExitFree / Data.Fps;
    public override float ExitForward => Data.Exit.X[Data.ExitFree - 1];
    public override float BoardTime => Data.Board.Length / Data.Fps;

    public override float Foot => Data.Foot;

    public override bool Exit(Spot s, float t, out float at)
    {
        int frame = (int)(t * Data.Fps);
        at = s.X + Data.Exit.X[Math.Min(frame, Data.ExitFree - 1)] * s.Face;
        if (frame < Data.ExitFree) Show(s, Data.Exit, frame, withPilot: true);
        else AfterExit(s, t);
        return frame < Data.ExitFree;
    }

    public override bool AfterExit(Spot s, float t)
    {
        int frame = (int)(t * Data.Fps);
        if (frame < Data.Exit.Length) Show(s, Data.Exit, frame, withPilot: false);
        else Hide(s);
        return frame < Data.Exit.Length;
    }

    /// <summary>Leaves the cabin closed: it opens only as the pilot climbs in.</summary>
    public override void Await(Spot s, float t) => Hide(s);

    public override bool Board(Spot s, float t)
    {
        int frame = (int)(t * Data.Fps);
        if (frame < Data.Board.Length) Show(s, Data.Board, frame, withPilot: true);
        return frame < Data.Board.Length;
    }

    public override void Hide(Spot s)
    {
        Off(cockpit, pilot, arm, lid, pilotInGlass, tint, legs, mask);
        (lidTrack, lidFrame, lidPrev, lidMoving) = (null, -1, null, false);
        ShowBody(s, parked, s.Face < 0);
    }

    void Show(Spot s, SpiderCabinTable table, int frame, bool withPilot)
    {
        int body = s.Picture.Order, top = PackSaddle.Front(body);
        bool mirrored = s.Face < 0;
        var offset = new Vector2(table.LidX[frame], table.LidY[frame]);
        ShowBody(s, open, mirrored);
        Put(cockpit, cockpit.Sprite, new(s.X, 0), mirrored, body - 2);
        Put(legs, legs.Sprite, new(s.X, 0), mirrored, top + 3);
        if (table.LidArm[frame] < 0) Off(arm);
        else Put(arm, Tex.Pick(arms, table.LidArm[frame]), new(s.X + Data.LidArmX * s.Face, Data.LidArmY), mirrored, top - 1);

        // A mask can't be flipped, so the lid is mirrored by its scale.
        Put(lid, lid.Sprite, new(s.X + offset.X * s.Face, offset.Y), mirrored: false, top);
        lid.Object.Scale = new(s.Face, 1);
        (mask.Enabled, mask.BackOrder, mask.FrontOrder) = (true, top, top + 2);
        if (table != lidTrack || frame != lidFrame) HearLid(s, offset);
        (lidTrack, lidFrame) = (table, frame);

        Off(pilot, pilotInGlass, tint);
        if (withPilot && table.Astro[frame] >= 0) ShowPilot(s, table, frame, offset.Length());
    }

    /// <param name="gap">Pixels by which the lid has left its place; the tint of its glass fades with them.</param>
    void ShowPilot(Spot s, SpiderCabinTable table, int frame, float gap)
    {
        int body = s.Picture.Order, top = PackSaddle.Front(body), pose = table.Astro[frame];
        var at = s.OnSnow(new(s.X + table.X[frame] * s.Face, table.Y[frame]));
        bool mirrored = s.Face < 0 != table.Mirror[frame];
        var picture = GlassPaint.HelmetFrame("astro_spider_cabin", pose, glass);
        Put(pilot, picture, at, mirrored, table.Front[frame] ? top + 4 : body - 1);
        if (table.Front[frame]) return;
        Put(pilotInGlass, pilot.Sprite, at, mirrored, top + 1);
        Put(tint, GlassPaint.HelmetFrame("astro_spider_cabin_glass", pose, glass), at, mirrored, top + 2);
        tint.Color = Color.White.WithAlpha(Maths.Smooth(1, 0, gap / Data.LidPop));
    }

    /// <summary>Plays one sound at the start of each of the lid's movements.</summary>
    void HearLid(Spot s, Vector2 offset)
    {
        var moved = offset - (lidPrev ?? offset);
        bool moves = moved.Length() > STILL;
        if (moves && !lidMoving)
        {
            float along = moved.X * Data.LidSlopeX + moved.Y * Data.LidSlopeY,
                across = moved.X * Data.LidSlopeY - moved.Y * Data.LidSlopeX;
            Sfx.At(Math.Abs(along) > Math.Abs(across) ? "spider_lid_slide" : "spider_lid_pop", s.X, SOUND_Y);
        }
        (lidPrev, lidMoving) = (offset, moves);
    }
}
