using static Tarnwel.IronPileData;

namespace Tarnwel;

// The shine of the ore, its glints, and the dust of the mound.
public sealed partial class IronPile
{
    /// <summary>Seconds of a glint.</summary>
    const float GLINT_TIME = 0.35f;

    /// <summary>First value of <see cref="glintT"/>. A glint is only chosen once that reaches GLINT_TIME.</summary>
    const float FIRST_GLINT = -0.8f;

    /// <summary>Radius in pixels of a chunk's shine.</summary>
    const float SHINE_RADIUS = 15;

    /// <summary>Pixels from the foot of a chunk up to its middle.</summary>
    const float CHUNK_MIDDLE = 12;

    /// <summary>Number of places that are tried until one looks out of the mound.</summary>
    const int GLINT_TRIES = 6;

    static readonly Color SHINE = new(0.72f, 0.82f, 1), GLINT = new(0.92f, 0.97f, 1);

    /// <summary>Dust of a heap that grows again, and of one that was blown together by the wind.</summary>
    static readonly Color DUST = new(0.56f, 0.51f, 0.45f), DUST_WIND = new(0.52f, 0.52f, 0.5f);

    /// <summary>Colours of the clods that fly off. A colour that stands twice is drawn twice as often.</summary>
    static readonly Color[] CLODS =
    [
        Clod(34, 30, 27), Clod(56, 49, 43),    Clod(56, 49, 43),  Clod(88, 78, 67),
        Clod(88, 78, 67), Clod(132, 119, 103), Clod(78, 90, 116), Clod(146, 162, 196),
    ];
    static readonly Color[] CLODS_WIND =
    [
        Clod(46, 46, 45),    Clod(70, 69, 66),    Clod(70, 69, 66),  Clod(104, 102, 97), Clod(200, 194, 176),
        Clod(168, 160, 142), Clod(110, 150, 180), Clod(78, 90, 116), Clod(146, 162, 196),
    ];

    /// <summary>Seconds that the glint has lasted; below 0 it is still to come.</summary>
    float glintT = FIRST_GLINT;

    /// <summary>The chunk that glints, or −1.</summary>
    int glintChunk = -1;

    /// <summary>The glint's place on its chunk, measured like <see cref="GLINTS"/>.</summary>
    Vector2 glintAt;

    /// <summary>Seconds until the next dust rises from the rubble.</summary>
    float moteT;

    public Color DustColor => Biomes.TintSoil(Renews ? DUST : DUST_WIND);
    public Color[] ClodColors => Renews ? CLODS : CLODS_WIND;

    static Color Clod(int r, int g, int b) => new(r / 255f, g / 255f, b / 255f);

    /// <summary>Draws the glow of the ore. The weight is its brightness, from 0 to 1.</summary>
    void Shine(float weight)
    {
        if (weight <= 0 || P == null || P.Unseen(Pos, W, H + SHINE_RADIUS)) return;
        for (int i = 0; i < CHUNKS; i++)
        {
            if (!chunks[i].Enabled) continue;
            float breath = 0.35f + 0.25f * Maths.Sin(1.7f * i + 2.1f * WorldTime.Now + 0.05f * X);
            var middle = Pos + CHUNK_AT[i] + chunkOff[i] + new Vector2(0, CHUNK_MIDDLE);
            P.Glow(middle, SHINE_RADIUS, SHINE.WithAlpha(breath * 0.16f * weight), BandBehind);
        }
    }

    void Glint(float dt)
    {
        if (P == null) return;
        glintT += dt;
        if (glintT >= GLINT_TIME) ChooseGlint();
        if (glintT <= 0 || glintChunk < 0) return;

        var at = Pos + CHUNK_AT[glintChunk] + chunkOff[glintChunk] + glintAt;
        at = Maths.Floor(at);
        float bright = Maths.Sin(Maths.PI * glintT / GLINT_TIME), arm = Maths.Round(2 * bright + 1);
        var color = GLINT.WithAlpha(0.9f * bright);
        P.Rect(at - new Vector2(arm, 0), new(2 * arm + 1, 1), color, BandBehind + L_GEAR, unlit: true);
        P.Rect(at - new Vector2(0, arm), new(1, 2 * arm + 1), color, BandBehind + L_GEAR, unlit: true);
        P.Glow(at + new Vector2(0.5f), 4 * bright, SHINE.WithAlpha(0.35f * bright), BandBehind + L_GEAR);
    }

    /// <summary>Chooses where the next glint is. Only ore that looks out of the mound glints.</summary>
    void ChooseGlint()
    {
        (glintT, glintChunk) = (-Vary(0.6f, 1.8f) * (Ordered ? 1.6f : 1), -1);
        for (int i = 0; i < GLINT_TRIES && glintChunk < 0; i++)
        {
            int chunk = SharedRandom.Range(0, CHUNKS);
            var point = SharedRandom.Pick(GLINTS) * new Vector2(CHUNK_FLIP[chunk] ? -1 : 1, 1);
            var at = CHUNK_AT[chunk] + point;
            if (at.Y >= Surface(frameNow, Maths.FloorInt(at.X)) + 1) (glintChunk, glintAt) = (chunk, point);
        }
    }

    /// <summary>Raises dust if "dusty" is true, most of it while the mound collapses.</summary>
    void RaiseDust(float dt, bool dusty)
    {
        moteT -= dt;
        if (moteT > 0 || !dusty) return;
        bool slumps = goneT < SLUMP_TIME;
        moteT = slumps ? 0.04f : Growing ? 0.16f : 0.12f;
        Dust(Pos + new Vector2(Vary(-30, 30), 1), slumps ? 2 : 1, Growing ? 0.25f : 0.4f);
    }

    void Dust(Vector2 at, int n, float power)
    {
        for (int i = 0; i < n; i++)
        {
            var speed = new Vector2(Vary(-16, 16), Vary(4, 16)) * power;
            Puff(at + new Vector2(Vary(-4, 4), Vary(0, 3)), speed, Vary(0.6f, 1.1f), alpha: 0.5f, Vary(1.6f, 2.6f), grow: 1.6f);
        }
    }

    void ChunkPuff(int chunk, float y)
    {
        var at = Pos + new Vector2(CHUNK_AT[chunk].X + Vary(-5, 5), y);
        Puff(at, new(Vary(-6, 6), Vary(2, 7)), Vary(0.5f, 0.9f), alpha: 0.45f, Vary(1.2f, 1.8f), grow: 1.4f);
    }

    void Puff(Vector2 at, Vector2 speed, float life, float alpha, float size, float grow) => Motes.Emit(at, speed, life,
        DustColor.WithAlpha(alpha), size, Motes.Look.Puff, accel: new(0, 3), drag: 2.5f, grow, order: Band + L_GEAR);
}
