namespace Tarnwel;

// How a wall goes away: lowered into the ground to make room for something new, or broken. A broken wall trembles and crumbles in
// place; one under construction trembles and sinks.
public partial class Wall
{
    /// <summary>Seconds for which a broken wall trembles.</summary>
    const float TREMBLE_TIME = 0.22f;

    /// <summary>Pixels by which a broken wall trembles to each side.</summary>
    const float TREMBLE_AMP = 0.8f;

    /// <summary>Pace of the trembling, in radians per second: before the wall goes down, and while it sinks.</summary>
    const float TREMBLE_PACE = 95, SINK_PACE = 70;

    /// <summary>
    /// Sorting orders within the wall's band: of the picture of a lowered wall, of a broken wall's, and of its rubble.
    /// </summary>
    const int L_LOWERED = 2, L_BROKEN = 6, L_RUBBLE = 7;

    /// <summary>Seconds in which a wall that broke under construction sinks after trembling.</summary>
    const float COLLAPSE_TIME = 0.55f;

    /// <summary>Seconds in which a wall is lowered to make room.</summary>
    const float LOWER_TIME = 0.7f;

    /// <summary>Frames per second of a wall's crumbling.</summary>
    const float CRUMBLE_FPS = 20;

    /// <summary>Share of the crumbling after which the rubble hits the ground, by tier.</summary>
    static readonly float[] CRUMBLE_LAND = [0, 0.28f, 0.4f, 0.47f];

    SpriteRenderer sinking;
    Sprite sinkFrame;

    /// <summary>sinkCollapse: the wall was broken, not lowered. sinkCrumble: after trembling it crumbles in place.</summary>
    bool sinkCollapse, sinkCrumble;

    /// <summary>Seconds since the wall began to go down, with those in which it only trembles; −1 when nothing sinks.</summary>
    float sinkT = -1;

    /// <summary>Height in pixels of the sinking picture.</summary>
    int sinkArt;

    /// <summary>Pixels: the height of the wall's top when it began to sink, and how far it has sunk.</summary>
    float sinkTop, sinkDrop;

    /// <summary>Number of dust clouds shown already: one comes when the wall breaks, one when it lands.</summary>
    int sinkPuffs;

    /// <summary>Seconds that the wall has been crumbling; −1 when nothing crumbles.</summary>
    float crumbleT = -1;
    bool crumbleLanded;

    /// <summary>Whether a broken wall is still coming down.</summary>
    bool Breaks => sinkT >= 0 && sinkCollapse || crumbleT >= 0;

    /// <summary>Whether the mast should be out now. A ruin's mast waits until the rubble lies, or it would hang in the air.</summary>
    public override bool AntennaWanted() => !Breaks && base.AntennaWanted();

    /// <param name="art">Height of the picture in pixels.</param>
    /// <param name="top">Height of the wall's top in pixels.</param>
    void StartSink(Sprite src, bool collapse, int art, float top, bool crumble = false)
    {
        sinkCrumble = false;
        if (!src.Lives() || art < 1) return;
        sinkCrumble = collapse && crumble;
        (sinkFrame, sinkCollapse, sinkT, sinkArt, sinkTop, sinkDrop, sinkPuffs) = (src, collapse, 0, art, top, 0, 0);
        Layer(ref sinking, "sinking", Band + (collapse ? L_BROKEN : L_LOWERED));
        (sinking.Sprite, sinking.Color, sinking.Enabled) = (src, Color.White, true);
        sinking.Object.LocalPosition = default;
    }

    void StopFall()
    {
        crumbleT = -1;
        StopSink();
    }

    void StopSink()
    {
        sinkT = -1;
        if (sinking.Lives()) sinking.Enabled = false;
    }

    void UpdateSink(float dt)
    {
        if (sinkT < 0) return;
        sinkT += dt;
        float shake = 0;
        if (!sinkCollapse) sinkDrop = Ease.Smooth(sinkT / LOWER_TIME) * sinkArt;
        else if (sinkT < TREMBLE_TIME) shake = sinkT / TREMBLE_TIME * TREMBLE_AMP * Maths.Sin(TREMBLE_PACE * sinkT);
        else if (sinkCrumble)
        {
            StopSink();
            StartCrumble();
            return;
        }
        else
        {
            float k = Maths.Clamp01((sinkT - TREMBLE_TIME) / COLLAPSE_TIME);
            if (sinkPuffs == 0) Break();
            if (sinkPuffs < 2 && k > 0.6f) Land();
            sinkDrop = k * k * sinkArt;
            shake = (1 - k) * TREMBLE_AMP * Maths.Sin(SINK_PACE * sinkT);
        }

        if (sinkDrop < sinkArt - 0.01f)
        {
            int gone = Maths.CeilInt(sinkDrop - 0.001f);
            sinking.Sprite = Top(sinkFrame, gone);
            sinking.Object.LocalPosition = new(shake, gone - sinkDrop);
            return;
        }
        if (sinkCollapse) Sfx.Cut(this, "wall_down");
        StopSink();
    }

    /// <summary>Replaces the sinking picture by the marker of the ruin, which then plays the crumbling.</summary>
    void StartCrumble()
    {
        (crumbleT, crumbleLanded, mark) = (0, false, 1);
        ApplyMark();
        Break();
    }

    void UpdateCrumble(float dt)
    {
        if (crumbleT < 0) return;
        if (Level > 0 || RuinSheet(Ruin) is not { } sheet)
        {
            crumbleT = -1;
            return;
        }
        crumbleT += dt;
        float k = crumbleT * CRUMBLE_FPS / sheet.Length;
        if (!crumbleLanded && k >= CRUMBLE_LAND[Math.Clamp(Ruin, 0, TIERS)])
        {
            crumbleLanded = true;
            Land();
        }
        if (k < 1) return;
        crumbleT = -1;
        Sfx.Cut(this, "wall_down");
    }

    /// <summary>Throws rubble as the wall breaks. It is only a look: Fall breaks the wall.</summary>
    void Break()
    {
        sinkPuffs = 1;
        Rubble.Burst(sinkFrame, Pos, Band + L_RUBBLE, count: 12, spread: 34, up: 95, floor: Pos.Y, sound: true);
        Gravel.Burst(Pos, Band + L_RUBBLE, Ruin, sinkTop, HALF_W);
        GroundPuff(y: 3);
    }

    /// <summary>Raises dust as the rubble hits the ground.</summary>
    void Land()
    {
        sinkPuffs = 2;
        GroundPuff(y: 2);
        Dust(strength: 0.8f);
    }

    void GroundPuff(float y)
    {
        if (World.I.Lives()) World.I.GroundPuff(Pos + new Vector2(0, y));
    }

    /// <summary>Blows dust to both sides.</summary>
    void Dust(float strength)
    {
        if (!World.I.Lives()) return;
        World.I.DragDust(Pos, dir: -1, strength);
        World.I.DragDust(Pos, dir: 1, strength);
    }
}
