namespace Tarnwel;

// What is painted below the crane's beam each frame: ropes, chains, the cones of its lamps, and the face of its cab.
public partial class DepotCrane
{
    /// <summary>
    /// Pixels on the spreader: half its width, and the heights at which inner ropes, outer ropes and chains are made fast.
    /// </summary>
    const float SPR_HALF = 52, BLOCK_TOP = 14, CHEEK_TOP = 8, CHEEK_LO = 1;

    /// <summary>Pixels from the cab's middle to the inner ropes.</summary>
    const float SHEAVE_DX = 3;

    /// <summary>Pixels above the load's foot at which the chains' hooks hold it.</summary>
    const float LUG = 3;

    /// <summary>Length in pixels of a chain that is wound in.</summary>
    const float CHAIN_IN = 3;

    /// <summary>Seconds in which a hook opens or shuts, and in which a chain is wound in.</summary>
    const float HOOK_T = 0.2f, CHAIN_T = 0.9f;

    /// <summary>
    /// A lamp's cone of light, in pixels: its lamp's distance from the middle, how far it leans in, and half its width at the top
    /// and at the foot.
    /// </summary>
    const float CONE_X = 62.5f, CONE_LEAN = 72.5f, CONE_TOP = 1.5f, CONE_FOOT = 16;

    /// <summary>Opacity of the cones by day and at night.</summary>
    const float CONE_DAY = 0.05f, CONE_NIGHT = 0.15f;

    /// <summary>Share of the cones' light to which they flicker while the hoist stalls or is kicked loose.</summary>
    const float CONE_SAG = 0.55f;

    /// <summary>Height of the cab's eye above its foot.</summary>
    const float FACE_Y = 14;

    static readonly Color ROPE = new Color32(120, 100, 70), ROPE_LIT = new Color32(150, 128, 92),
        LINK_A = new Color32(156, 168, 196), LINK_B = new Color32(66, 72, 92), CONE = new Color32(255, 230, 170),
        EYE = new Color32(86, 200, 236), EYE_HI = new Color32(226, 252, 255), EYE_ANGRY = new Color32(226, 110, 90),
        EYE_ANGRY_HI = new Color32(244, 150, 130), GREEN = new Color32(120, 220, 140), LAMP_HOT = new Color32(255, 206, 120),
        DIM = new Color32(140, 80, 40);

    void Draw()
    {
        for (int side = -1; side <= 1; side += 2)
        {
            Rope(new(side * SHEAVE_DX, cabY + 1), new(side, spreadY + BLOCK_TOP), ROPE);
            Rope(new(side * DRUM_DX, cabY + DRUM_Y + 2), new(side * SPR_HALF, spreadY + CHEEK_TOP), ROPE_LIT);
            DrawChain(side);
            if (During(T_DROP0, T_FREE)) DrawCone(side);
        }
        if (t < T_WAKE) return;
        DrawFace(cabY + FACE_Y, BeamOrder + 2);
        DrawLamps(BeamOrder + 2);
    }

    /// <summary>True in every other beat, at this number of beats per second.</summary>
    bool Beat(float rate) => (int)(t * rate) % 2 == 0;

    void Rope(Vector2 from, Vector2 to, Color color) => Painter.I.PixelLine(Pos + from, Pos + to, color, BeamOrder + 1);
    void Link(float x, float y, Color color) => Painter.I.Rect(Pos + new Vector2(x, y), Vector2.One, color, BeamOrder + 1);

    void Lamp(float x, float y, Color color, int order, float width = 1) =>
        Painter.I.Rect(Pos + new Vector2(x, y), new(width, 1), color, order, unlit: true);

    void DrawChain(int side)
    {
        float taut = spreadY + CHEEK_LO - LoadY - LUG, x = side * SPR_HALF - 0.5f;
        float length = t < T_FREE
            ? Maths.Lerp(CHAIN_IN, taut, Ease.InQuad(Maths.Share(T_DROP0, T_HOIST0, t)))
            : Math.Max(taut * (1 - Ease.Smooth((t - T_FREE) / CHAIN_T)), CHAIN_IN);
        float open = t < T_FREE ? 1 - Ease.Smooth((t - T_HOIST0 + HOOK_T) / HOOK_T) : Ease.Smooth((t - T_FREE) / HOOK_T);
        int links = Math.Max(Maths.RoundInt(length), 2);
        for (int i = 0; i < links; i++) Link(x, spreadY - i, i % 2 == 0 ? LINK_A : LINK_B);
        // The hook. To open, its inner tip moves aside and up.
        Link(x, spreadY - links, LINK_A);
        Link(x + side, spreadY - links, LINK_B);
        Link(x - side * (open + 1), spreadY - links + open, LINK_B);
    }

    void DrawCone(int side)
    {
        bool sags = mode is (Mode.Stall or Mode.Kick) && Beat(rate: 12);
        var color = CONE.WithAlpha(Maths.Lerp(CONE_DAY, CONE_NIGHT, LightCore.Dark(Pos.X)) * (sags ? CONE_SAG : 1));
        float top = beamY - 1;
        for (float y = top; y > 0; y--)
        {
            float down = (top - y) / top, half = Maths.Lerp(CONE_TOP, CONE_FOOT, down);
            Lamp(Maths.Round(side * (CONE_X - CONE_LEAN * down) - half), Maths.Round(y), color, back - 1, Maths.Round(2 * half));
        }
    }

    void DrawFace(float y, int order)
    {
        if (During(T_HOIST1, T_RET0))
        {
            // A happy eye: three pixels in an arch.
            for (int x = -2; x <= 0; x++) Lamp(x, x == -1 ? y + 1 : y, EYE_HI, order);
            return;
        }
        float glance = Angry ? (Beat(rate: 16) ? -1 : 0)
            : Maths.Round(During(T_DROP0, T_HOIST1) ? 2 * Maths.Sin(0.9f * t) : 4 * Maths.Sin(2.2f * t));
        Lamp(glance - 0.5f, y, Angry ? EYE_ANGRY : EYE, order, width: 2);
        Lamp(glance - 0.5f, y + 1, Angry ? EYE_ANGRY_HI : EYE_HI, order);
    }

    void DrawLamps(int order)
    {
        Lamp(7.5f, cabY + 24, Angry && Beat(rate: 8) ? EYE_ANGRY : GREEN, order);
        for (int side = -1; side <= 1; side += 2)
        {
            Lamp(side * (SPR_HALF + 3) - 0.5f, spreadY + CHEEK_TOP, Beat(rate: 3) ? LAMP_HOT : DIM, order);
            // The cradle's lamps, once the load has almost reached its place.
            if (LoadY > -CRADLE_TOP) Lamp(side * (LOAD_HALF - 2) - 0.5f, LoadY - 2, LAMP_HOT, order);
        }
    }
}
