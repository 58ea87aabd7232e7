namespace Tarnwel;

// Raspberry-coloured beads, which grow at the ends of the pet's ribbons, fall and splat. When the pet shakes itself they fly.
public sealed partial class PetAurora
{
    enum Stage : byte { Bead, Falling, Splat }

    struct Drop
    {
        public Stage State;

        /// <summary>Place in the pet's picture where a bead hangs.</summary>
        public Vector2 Tip;
        public Vector2 Pos, Vel;

        /// <summary>Seconds in the current state, and seconds for which a bead grows.</summary>
        public float Age, Life;
    }

    const int MAX_DROPS = 32;

    /// <summary>Seconds for which a bead grows, and from one bead to the next, each at least and at most.</summary>
    const float BEAD_MIN = 0.5f, BEAD_MAX = 0.8f, DRIP_MIN = 0.35f, DRIP_MAX = 0.9f;

    /// <summary>Seconds for which a splat lies.</summary>
    const float SPLAT = 0.45f;

    /// <summary>Shares of their time for which a bead is bright and a splat wide.</summary>
    const float BEAD_BRIGHT = 0.6f, SPLAT_WIDE = 0.55f;

    /// <summary>Share of the pet's speed that a drop takes along.</summary>
    const float CARRIED = 0.6f;

    /// <summary>Pixels per second squared by which drops fall.</summary>
    const float DROP_G = 260;

    /// <summary>Pixels per second from which a falling drop has a streak.</summary>
    const float STREAK_FROM = 60;

    /// <summary>Maximum pixels per second, sideways and upwards, of a drop that is shaken off.</summary>
    const float FLING_X = 55, FLING_Y = 30;

    /// <summary>Frames of the pet's shake between which each flings a drop.</summary>
    const int SHAKE_FROM = 4, SHAKE_TO = 9;

    static readonly Color32 RASP_HI = new(255, 104, 160), RASP = new(214, 44, 108);
    static readonly Color32 RASP_LO = new(168, 26, 78), RASP_DARK = new(110, 14, 52);

    /// <summary>Places of the ribbons' ends in each of the pet's pictures, in pixels from its foot point.</summary>
    readonly Dictionary<Sprite, Vector2[]> tipsOf = [];
    readonly Drop[] drops = new Drop[MAX_DROPS];

    /// <summary>The sheet in which the pet shakes itself.</summary>
    Sprite[] shake;
    DotBatch dots;

    /// <summary>Number of drops in use.</summary>
    int dropN;

    /// <summary>Frame of the shake in the last update; −1 for none.</summary>
    int shakeFrame = -1;

    /// <summary>Seconds until the next bead begins to grow.</summary>
    float dripT = Vary(DRIP_MIN, DRIP_MAX);

    Vector2 TipPlace(Vector2 tip) => Spr.Object.Position + new Vector2(tip.X * face, tip.Y);

    void Drips(float dt)
    {
        bool seen = Visible && !InRoom;
        if (seen && FindFrame(tipsOf, out var tips) && tips.Length > 0) Shed(tips, dt);
        dots.Begin();
        for (int i = dropN - 1; i >= 0; i--)
        {
            ref var drop = ref drops[i];
            drop.Age += dt;
            if (drop.State == Stage.Bead) Hang(ref drop, seen);
            else if (drop.State == Stage.Falling) Fall(ref drop, dt, seen);
            else if (drop.Age < SPLAT) DrawSplat(drop);
            else drop = drops[--dropN];
        }
        dots.End();
    }

    void Shed(Vector2[] tips, float dt)
    {
        if ((dripT -= dt) <= 0)
        {
            dripT = Vary(DRIP_MIN, DRIP_MAX);
            Add(new() { Tip = SharedRandom.Pick(tips), Life = Vary(BEAD_MIN, BEAD_MAX) });
        }
        int frame = Array.IndexOf(shake, Spr.Sprite);
        if (frame != shakeFrame && frame is >= SHAKE_FROM and <= SHAKE_TO)
        {
            var fling = new Vector2(SharedRandom.Side * Vary(0.6f, 1) * FLING_X, Vary(0.4f, 1) * FLING_Y);
            Add(new() { State = Stage.Falling, Pos = TipPlace(SharedRandom.Pick(tips)), Vel = fling });
        }
        shakeFrame = frame;
    }

    void Add(Drop d)
    {
        if (dropN < MAX_DROPS) drops[dropN++] = d;
    }

    void Hang(ref Drop drop, bool seen)
    {
        drop.Pos = TipPlace(drop.Tip) - Vector2.UnitY;
        if (drop.Age >= drop.Life) (drop.State, drop.Age, drop.Vel) = (Stage.Falling, 0, new(CARRIED * vx, 0));
        else if (seen) Dot(drop.Pos, drop.Age < drop.Life * BEAD_BRIGHT ? RASP_HI : RASP);
    }

    void Fall(ref Drop drop, float dt, bool seen)
    {
        drop.Vel.Y -= DROP_G * dt;
        drop.Pos += drop.Vel * dt;
        float ground = Water.Floor(drop.Pos.X);
        if (drop.Pos.Y > ground)
        {
            Dot(drop.Pos, RASP);
            if (drop.Vel.Y < -STREAK_FROM) Dot(drop.Pos + Vector2.UnitY, RASP_LO);
            return;
        }
        (drop.Pos.Y, drop.State, drop.Age) = (ground, Stage.Splat, 0);
        if (seen) Sfx.At("pet_aurora_drip", drop.Pos.X);
        DrawSplat(drop);
    }

    void DrawSplat(in Drop drop)
    {
        var at = drop.Pos + Vector2.UnitY / 2;
        Dot(at, RASP_DARK);
        if (drop.Age >= SPLAT * SPLAT_WIDE) return;
        Dot(at - Vector2.UnitX, RASP_LO);
        Dot(at + Vector2.UnitX, RASP_LO);
    }

    void Dot(Vector2 middle, Color32 color) => dots.Put(middle.X - 0.5f, middle.Y - 0.5f, 1, 1, color);
}
