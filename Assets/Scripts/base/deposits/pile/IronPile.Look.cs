using static Tarnwel.IronPileData;

namespace Tarnwel;

// The mound with the chunks behind it, and the roots below it. Whoever comes by wades between the mound and a low rim of stones.
public sealed partial class IronPile
{
    /// <summary>Sorting order of the chunks, just behind the mound.</summary>
    const int L_CHUNK = L_MAIN - 1;

    /// <summary>Frames per second of the roots.</summary>
    const float ROOT_FPS = 5;

    /// <summary>Opacity of the roots of a heap that has just burst, 0 to 1.</summary>
    const float ROOT_SPENT = 0.4f;

    /// <summary>The dug share from which the chunks tremble; seconds between jerks, at first and at last.</summary>
    const float TREMBLE_FROM = 0.75f, TREMBLE_SLOW = 0.22f, TREMBLE_FAST = 0.05f;

    /// <summary>The shares of the growth that a chunk takes to come up, and by which it follows the one before.</summary>
    const float RISE_SHARE = 0.35f, RISE_STAGGER = 0.07f;

    /// <summary>
    /// Pixels below the ground at which a rising chunk starts, and by which its foot stays below the mound's top.
    /// </summary>
    const float RISE_FROM = 22, RISE_COVER = 6;

    readonly SpriteRenderer[] chunks = new SpriteRenderer[CHUNKS];

    /// <summary>
    /// Pixels by which each chunk is off its seat. When the heap bursts, the ore flies off from there, so the trembling is drawn
    /// from Dice: it must be equal on both machines of a network game.
    /// </summary>
    readonly Vector2[] chunkOff = new Vector2[CHUNKS];

    SpriteRenderer roots, rim;
    Sprite[] rootSheet, rimSheet;
    int frameNow;

    /// <summary>Seconds until the chunks jerk again.</summary>
    float shakeT;

    void Dress()
    {
        var biome = Biomes.Current;
        var sheet = (Renews ? null : Tex.Maybe(biome.Tinted(WIND_SHEET))) ?? Tex.Frames(biome.Tinted(SHEET));
        MakeSprite(sheet, BandBehind + L_MAIN);
        rimSheet = Tex.Frames(biome.Tinted(Renews ? RIM_SHEET : WIND_RIM_SHEET));
        rim = Object.AddSprite("rim", Spr.Material, Band + L_MAIN);
        for (int i = 0; i < CHUNKS; i++)
        {
            chunks[i] = Object.AddSprite($"chunk{i}", World.LitMaterial, BandBehind + L_CHUNK, Tex.One("ore_chunk"), CHUNK_AT[i]);
            chunks[i].FlipX = CHUNK_FLIP[i];
        }
        if (!Renews) return;
        rootSheet = Tex.Frames(biome.Tinted("iron_pile_roots"));
        roots = Object.AddSprite("roots", World.LitMaterial, ORDER_UNDERGROUND, at: new(0, -ROOT_DEPTH));
    }

    public override void SetBand(int band)
    {
        base.SetBand(band);
        if (Spr.Lives()) (Spr.Order, rim.Order) = (BandBehind + L_MAIN, band + L_MAIN);
        foreach (var chunk in chunks)
            if (chunk.Lives()) chunk.Order = BandBehind + L_CHUNK;
    }

    void ChooseFrame()
    {
        Frame = frameNow = Math.Clamp(WantedFrame(), 0, Math.Max(Frames - 1, 0));
        rim.Sprite = Tex.Pick(rimSheet, frameNow);
        if (rootSheet is not { Length: > 0 }) return;
        int step = Maths.FloorInt(ROOT_FPS * WorldTime.Now + 0.37f * X), count = rootSheet.Length;
        roots.Sprite = rootSheet[(step % count + count) % count];
    }

    /// <summary>Returns the frame to show. A growing heap plays the whole sheet backwards.</summary>
    int WantedFrame()
    {
        if (!burst) return Math.Min((int)(DIG * Share), DIG - 1);
        if (!Growing) return DIG + Math.Min((int)(SLUMP * Ease.OutQuad(goneT / SLUMP_TIME)), SLUMP - 1);
        int count = Math.Min(Frames, DIG + SLUMP);
        return count - 1 - Math.Min(count - 1, (int)(Ease.Smooth(GrowShare) * count));
    }

    void PlaceChunk(int i, Vector2 off) => chunks[i].Object.LocalPosition = CHUNK_AT[i] + (chunkOff[i] = off);

    /// <summary>Shakes the chunks loose towards the end of the digging. In a ripe heap they stand out by a pixel.</summary>
    void Tremble(float dt)
    {
        shakeT -= dt;
        if (shakeT > 0) return;
        float loose = Maths.Share(TREMBLE_FROM, 1, Share);
        shakeT = Maths.Lerp(TREMBLE_SLOW, TREMBLE_FAST, loose) * Dice.Range(0.7f, 1.3f);
        for (int i = 0; i < CHUNKS; i++)
        {
            bool jerks = loose > 0 && BeingWorked && Dice.value < 0.25f + 0.6f * loose;
            PlaceChunk(i, new(!jerks ? 0 : Dice.value < 0.5f ? -1 : 1, Ripe ? 1 : 0));
            if (jerks && SharedRandom.Chance(0.4f)) ChunkPuff(i, CHUNK_AT[i].Y + 6);
        }
    }

    /// <summary>Pushes the chunks of a growing heap up out of the ground, one after the other.</summary>
    void Rise(float dt)
    {
        for (int i = 0; i < CHUNKS; i++)
        {
            chunks[i].Enabled = Growing;
            if (!Growing) continue;
            var seat = CHUNK_AT[i];
            float risen = Maths.Lerp(-RISE_FROM, seat.Y, Ease.Smooth((GrowShare - RISE_STAGGER * i) / RISE_SHARE));
            float highest = Math.Max(Surface(frameNow, Maths.RoundInt(seat.X)) - RISE_COVER, -RISE_FROM);
            float lift = Maths.Round(Math.Min(risen, highest) - seat.Y), foot = seat.Y + lift;
            bool pushes = dt > 0 && lift > chunkOff[i].Y && foot > 1 - RISE_FROM;
            if (pushes && SharedRandom.Chance(0.35f)) ChunkPuff(i, Math.Max(1, foot + 6));
            PlaceChunk(i, new(0, lift));
        }
    }

    /// <summary>Pales the roots while the mound collapses, and gives them their colour back while it rests.</summary>
    void DimRoots()
    {
        float spent = Ease.Smooth(goneT / SLUMP_TIME) * (1 - Ease.Smooth(regenT / RegenTime));
        roots.Color = roots.Color.WithAlpha(Maths.Lerp(1, ROOT_SPENT, spent));
    }

    /// <summary>Shows a heap that nobody has dug yet.</summary>
    void LookNew()
    {
        for (int i = 0; i < CHUNKS; i++)
        {
            PlaceChunk(i, default);
            chunks[i].Enabled = true;
        }
        DimRoots();
        glintT = FIRST_GLINT;
        ChooseFrame();
    }
}
