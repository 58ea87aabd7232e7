using static Tarnwel.IronPileData;

namespace Tarnwel;

// Miners' darts (MinerSalvo) stick in the heap and burst it. Then it lies as rubble and grows again, or fades for good.
public sealed partial class IronPile
{
    /// <summary>Seconds in which a burst heap collapses, and for which its rubble at least raises dust after that.</summary>
    const float SLUMP_TIME = 0.8f, LINGER = 1.2f;

    /// <summary>Seconds in which the rubble then fades, if the heap is one that doesn't grow again.</summary>
    const float FADE = 1.6f;

    /// <summary>AIM_TRIES: how often a dart looks for a column that is at least LEAST_STONE pixels high.</summary>
    const int AIM_TRIES = 8, LEAST_STONE = 3;

    /// <summary>Strength of the blast at each chunk; 1 is that of a miner's dart.</summary>
    const float BURST_POWER = 1.4f;

    /// <summary>
    /// Minimum and maximum speed of the chunks that fly out, sideways (X) and upwards (Y), in pixels per second: of the outer
    /// chunks, and of the one on top.
    /// </summary>
    static readonly Vector2 SIDE_KICK_X = new(42, 60), SIDE_KICK_Y = new(95, 120);
    static readonly Vector2 TOP_KICK_X = new(8, 24), TOP_KICK_Y = new(125, 150);

    /// <summary>Number of heaps that have burst since the world was loaded, and of chunks that flew out of them.</summary>
    [Party] public static int DugOut, ChunksOut;

    /// <summary>
    /// Seconds since the heap burst; those for which it has rested, which don't count while it waits for its ore to be fetched;
    /// and those for which it has then grown again.
    /// </summary>
    float goneT, regenT, growT;

    static float RegenTime => Math.Max(Cfg.pileRegen, 1);
    static float GrowTime => Math.Max(Cfg.pileGrow, 0.5f);
    bool Growing => burst && Renews && (growT > 0 || regenT >= RegenTime);
    float GrowShare => Maths.Clamp01(growT / GrowTime);

    public Color SalvoDust => DustColor;
    public Color[] SalvoClods => ClodColors;
    public bool SalvoDone => burst;

    /// <summary>Chooses where the next dart sticks: in the stone, never in its lowest row.</summary>
    public Vector2 SalvoHit()
    {
        int frame = Math.Clamp(frameNow, 0, DIG - 1);
        // Shares of the heap's height at the column that is hit, counted from the ground up.
        float lo = Maths.Clamp01(Math.Min(Cfg.salvoDepthLo, Cfg.salvoDepthHi) / 100);
        float hi = Maths.Clamp01(Math.Max(Cfg.salvoDepthLo, Cfg.salvoDepthHi) / 100);
        float half = Math.Clamp(Cfg.salvoScatter, 0, 50) / 100 * (RIGHT - LEFT + 1);
        for (int i = 0; i < AIM_TRIES; i++)
        {
            int column = Math.Clamp(Maths.RoundInt(Dice.Range(-half, half) - 0.5f), LEFT, RIGHT), high = Surface(frame, column);
            if (high >= LEAST_STONE) return Cell(column, Math.Clamp(Dice.Range(lo, hi) * high, 1, high - 1));
        }
        return Cell(0, 0.4f * Surface(frame, 0));
    }

    Vector2 Cell(int column, float y) => Pos + new Vector2(column + 0.5f, MathF.Floor(y) + 0.5f);

    public bool SalvoBlast(Vector2 at)
    {
        if (!Ripe) return false;
        Burst();
        return true;
    }

    public void Burst()
    {
        if (burst) return;
        (burst, Ordered, goneT, regenT, growT) = (true, false, 0, 0, 0);
        for (int i = 0; i < CHUNKS; i++) ThrowChunk(i);
        Rubble.Burst(Spr.Sprite, Pos, Band + L_GEAR, count: 10, spread: 34, up: 110, floor: 0);
        Robot.ReleaseAll(Robot.Claim.Pile, this);
        bug?.Remove();
        bug = null;
        DugOut++;
        ChunksOut += CHUNKS;
        Sfx.At("heap_done", X);
        World.I.Alive()?.NoteIronPileDug(this);
        ChooseFrame();
    }

    void ThrowChunk(int i)
    {
        var from = Pos + CHUNK_AT[i] + chunkOff[i];
        bool top = CHUNK_AT[i].X == 0;
        int side = !top ? Maths.Side(CHUNK_AT[i].X) : Dice.value < 0.5f ? -1 : 1;
        var (along, up) = top ? (TOP_KICK_X, TOP_KICK_Y) : (SIDE_KICK_X, SIDE_KICK_Y);
        var speed = new Vector2(side * Dice.Range(along.X, along.Y), Dice.Range(up.X, up.Y));
        if (World.I.Lives())
        {
            var shard = new SceneObject(nameof(OreShard), World.I.Stage).Add<OreShard>();
            shard.Init(from, speed, CHUNK_FLIP[i]);
            shard.From = this;
        }
        chunks[i].Enabled = false;
        MinerSalvo.Blast(from + new Vector2(0, 3), DustColor, ClodColors, BURST_POWER);
    }

    void Regrow(float dt)
    {
        goneT += dt;
        if (Growing) growT += dt;
        else if (!WaitsForHaul()) regenT = Math.Min(RegenTime, regenT + dt);
        ChooseFrame();
        DimRoots();
        RaiseDust(dt, goneT < SLUMP_TIME + LINGER || Growing);
        Rise(dt);
        if (!Growing) return;
        Shine(Ease.Smooth(GrowShare));
        if (growT >= GrowTime) Refill();
    }

    /// <summary>Whether the heap rests on until the first of its chunks has been fetched, which a setting decides.</summary>
    bool WaitsForHaul()
    {
        if (Cfg.pileWaitHaul < 0.5f) return false;
        int lying = 0;
        foreach (var shard in OreShard.All)
            if (shard.Lives() && shard.From == this) lying++;
        return lying >= CHUNKS;
    }

    void Refill()
    {
        paid = digT = regenT = growT = ripeT = goneT = 0;
        burst = Ordered = false;
        Robot.ReleaseAll(Robot.Claim.Pile, this);
        LookNew();
        Log.Info($"Большая куча отросла @{Maths.RoundInt(X)} — снова три куска, можно копать");
    }

    void Vanish(float dt)
    {
        goneT += dt;
        ChooseFrame();
        float gone = Maths.Clamp01((goneT - SLUMP_TIME - LINGER) / FADE);
        Spr.Color = rim.Color = Spr.Color.WithAlpha(1 - Ease.Smooth(gone));
        RaiseDust(dt, gone < 0.8f);
        if (gone >= 1) Object.Discard();
    }
}
