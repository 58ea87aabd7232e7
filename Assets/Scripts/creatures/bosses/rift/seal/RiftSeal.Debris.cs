using static Tarnwel.RiftSealData;

namespace Tarnwel;

// What the rockfall paints as it goes: cracks and pebbles on the face, dust, and the pile of landed rocks.
sealed partial class RiftSeal
{
    /// <summary>The part of the rock's sheet that cracks and pebbles can reach, in pixels.</summary>
    const int CRACK_LEFT = 100, CRACK_TOP = 150, CRACK_W = 200, CRACK_H = 320;

    /// <summary>Seconds for which the cracks show.</summary>
    const float CRACKS_T = 3.4f;

    /// <summary>Pebbles per second that break off while the cracks spread.</summary>
    const float PEBBLES = 30;

    /// <summary>Width in pixels from which a rock raises dust.</summary>
    const float DUSTY_W = 30;

    static readonly Color32 SEAL_CRACK = Color32.Of(0x221E28);
    static readonly Color32[] PEBBLE = RiftArt.Tones(0x5C5860, 0x787276, 0x46424A);

    /// <summary>Falling pebbles: column and row in the rock's sheet, and the speed of the fall in rows per second.</summary>
    readonly List<(int Col, float Row, float Speed, Color32 Colour)> pebbles = [];
    readonly WarlordSmoke sealDust;
    RiftArt.Canvas cracks, pile;
    SpriteRenderer crackSr;

    /// <summary>Whether rocks have been painted into the pile that don't show yet.</summary>
    bool pileDirty;

    void MakeCracks()
    {
        cracks = new(CRACK_W, CRACK_H, "seal_cracks");
        crackSr = Layer("seal_cracks", L_SEAL_BACK, cracks.SpriteFor(root), At(CRACK_LEFT, CRACK_TOP + CRACK_H));
        crackSr.FlipX = Side < 0;
    }

    void DrawCracks(float dt)
    {
        if (sealT < Anticipation && SharedRandom.Chance(PEBBLES * dt))
            pebbles.Add((Col: SharedRandom.Range(150, 270), Row: Vary(229, 259), Speed: 0, SharedRandom.Pick(PEBBLE)));
        crackSr.Enabled = sealT < CRACKS_T || pebbles.Count > 0;
        if (!crackSr.Enabled) return;
        cracks.Clear();
        // Crack holds three numbers for each pixel: its column, its row, and the percentage from which it shows.
        int percent = Maths.RoundInt(100 * Maths.Clamp01(sealT / Anticipation));
        for (int i = 0; i < Crack.Length && sealT < CRACKS_T; i += 3)
            if (Crack[i + 2] <= percent) Put(Crack[i], Crack[i + 1], SEAL_CRACK);
        for (int i = pebbles.Count - 1; i >= 0; i--)
        {
            var (col, row, speed, colour) = pebbles[i];
            speed += G * dt;
            pebbles[i] = (col, row += speed * dt, speed, colour);
            if (row >= RiftArt.BH - 1) pebbles.RemoveAt(i);
            Put(col, (int)row, colour);
            Put(col + 1, (int)row, colour);
        }
        cracks.Apply();
    }

    void Put(int col, int row, Color32 c) => cracks.Put(col - CRACK_LEFT, row - CRACK_TOP, c);

    /// <summary>Pixels from the boss to the pile's left edge in the world.</summary>
    float PileLeft => At(DoneX, DoneBottom).X - pile.W / 2;

    void MakePile(Sprite[] done)
    {
        if (done == null || Tex.Sheet(rockFrames[0].Texture) == null)
        {
            Log.Error("Босс-Глаз: лист камней обвала не читается — куча не сложится");
            return;
        }
        pile = new((int)done[0].Rect.W, (int)done[0].Rect.H, "seal_pile");
        Layer("seal_pile", L_SEAL_ROCK, pile.SpriteFor(root), new(PileLeft, 0));
    }

    /// <summary>Paints a landed rock into the pile. Rocks that landed earlier stay in front.</summary>
    /// <param name="k">The rock's index in the tables of <see cref="RiftSealData"/>.</param>
    void Stamp(int k)
    {
        if (pile == null) return;
        var pixels = Tex.Pixels(rockFrames[Img[k]], out int w, out _);
        var foot = At(X[k], Rest[k]);
        for (int i = 0; i < pixels.Length; i++)
        {
            int x = (int)(foot.X - PileLeft) - w / 2 + i % w, y = pile.H - 1 - ((int)foot.Y + i / w);
            if (pixels[i].A > 0 && !pile.Has(x, y)) pile.Put(x, y, pixels[i]);
        }
        pileDirty = true;
    }

    /// <summary>Raises dust and shakes the view where a rock has landed.</summary>
    void RockHit(int k)
    {
        bool big = Big.Contains(k);
        if (!big && W[k] < DUSTY_W) return;
        var foot = boss.Pos + At(X[k], Rest[k]);
        for (int i = 0; big && i < 40; i++)
            sealDust.Add(Beside(high: 8), new(-Side * Vary(40, 300), Vary(0, 40)), life: Vary(1.4f, 3), size: Vary(3, 6),
                drag: 3, rise: 6, jit: 30, amt: 1);
        for (int i = 0; i < (big ? 10 : 4); i++)
            sealDust.Add(Beside(high: 6), new(Side * Vary(-90, 50), Vary(10, 90)), life: Vary(1, 2.2f), size: Vary(2.2f, 4.5f),
                drag: 2.6f, rise: 5, jit: 30, amt: 0.7f);
        if (big || k % 2 == 0) Sfx.At("rift_seal_rock", foot.X);
        World.I.Shake(amp: big ? 5 : 1.6f, time: big ? 0.45f : 0.2f, foot.X, swell: false);

        Vector2 Beside(float high) => foot + new Vector2(Vary(-0.5f, 0.5f) * W[k], Vary(0, high));
    }
}
