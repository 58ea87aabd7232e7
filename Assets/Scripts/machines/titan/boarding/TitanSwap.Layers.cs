using Scene = Tarnwel.BoardingData.Scene;

namespace Tarnwel;

// In a scene the rig is hidden. The titan is drawn in two halves, so that the pilot can climb in between them.
public sealed partial class TitanSwap
{
    // The next three follow from Knelt, Opened and NearUp in the art tool's TitanBoarding, which paints the drawings.

    /// <summary>Drawing in which the titan has knelt.</summary>
    const int KNEEL_END = 119;

    /// <summary>Drawing in which the titan's arm begins to move.</summary>
    const int ARM_AT = 168;

    /// <summary>Drawing in which the near foot comes down as the titan rises.</summary>
    const int NEAR_FOOT_DOWN = 36;
    const int LAST_DRAWING = BoardingData.TitanFrames - 1;

    /// <summary>
    /// The titan's two halves in a scene, its eye, and the pilot; and the dark eye of a titan in which nobody sits.
    /// </summary>
    SpriteRenderer back, front, eye, astro, eyeOff;
    Sprite[] boardBack, boardFront, eyes;

    /// <summary>Sorting orders of the pilot between the titan's two halves, and in front of both.</summary>
    int orderBetween, orderFront;

    /// <summary>Number of the titan's drawing that a scene shows, not of the scene's frame; −1 outside a scene.</summary>
    public int BoardFrame { get; private set; } = -1;

    /// <summary>Shows the dark eye while nobody is in the titan, and hides it otherwise. Call this after every tick.</summary>
    public void Follow()
    {
        if (InHero || HeroMoving || AstroWalking) ShowParked();
        else eyeOff.Enabled = false;
    }

    void MakeLayers()
    {
        (boardBack, boardFront, eyes) = (Half("back"), Half("front"), Tex.Frames("titan_eye"));
        orderBetween = baseOrder + 3;
        orderFront = Math.Max(PackSaddle.Front(Protagonist.ORDER_WORLD), baseOrder + 30);
        back = Layer("board_back", baseOrder + 2);
        front = Layer("board_front", baseOrder + 4);
        eye = Layer("board_eye", baseOrder + 9);
        eyeOff = rig.Object.AddSprite("eye_off", World.LitMaterial, baseOrder + 9, Tex.One("titan_eye_off"), shown: false);
        // The shaft may take the titan back, and another swap will then make an eye of its own.
        OwnedAssets.Hold(root, eyeOff.Object);
        astro = Layer("astro", orderFront);
    }

    SpriteRenderer Layer(string name, int order) => root.AddSprite(name, World.LitMaterial, order, shown: false);

    static Sprite[] Half(string half) =>
        [.. Enumerable.Range(0, BoardingData.TitanParts).SelectMany(part => Tex.Frames($"titan_board{part}_{half}"))];

    static Sprite Frame(Sprite[] sheet, int i) => sheet != null && i < sheet.Length ? sheet[i] : null;

    void Put(SpriteRenderer layer, Sprite sprite, float x, float y) =>
        (layer.Enabled, layer.Sprite, layer.FlipX, layer.Object.Position) = (true, sprite, side < 0, new(x, y));

    /// <summary>Shows the dark eye of a titan in which nobody sits.</summary>
    void ShowParked()
    {
        (eyeOff.Enabled, eyeOff.FlipX) = (rig.Shown, rig.Facing < 0);
        eyeOff.Object.LocalPosition = new(BoardingData.ParkEyeX * rig.Facing, BoardingData.ParkEyeY);
    }

    void HideScene()
    {
        BoardFrame = -1;
        back.Enabled = front.Enabled = eye.Enabled = astro.Enabled = false;
    }

    void ShowTitan(int frame)
    {
        int drawing = Table.Titan[frame];
        if (BoardFrame >= 0) TitanCues(BoardFrame, drawing);
        (sceneNow, BoardFrame) = (frame, drawing);
        Put(back, Frame(boardBack, drawing), TitanX, BoardingData.TitanBottom);
        Put(front, Frame(boardFront, drawing), TitanX, BoardingData.TitanBottom);
        if (drawing < BoardingData.EyeFrames && Table.Eye[frame] != 0)
            Put(eye, Frame(eyes, drawing), TitanX + BoardingData.EyeX[drawing] * side, BoardingData.EyeY[drawing]);
        else eye.Enabled = false;
    }

    /// <summary>Plays the sounds that belong to the change from one drawing to another.</summary>
    void TitanCues(int from, int to)
    {
        Cue(Rises(KNEEL_END + 1), "titan_canopy_open");
        Cue(Rises(ARM_AT), "titan_arm_up");
        Cue(Falls(LAST_DRAWING), "titan_arm_down");
        Cue(Falls(ARM_AT), "titan_canopy_close");
        Cue(Falls(KNEEL_END) && !leaving, "titan_stand");
        // The far foot comes down last, in drawing 0.
        Cue(Falls(NEAR_FOOT_DOWN) || Falls(1), "titan_stomp");

        bool Rises(int drawing) => from < drawing && to >= drawing;
        bool Falls(int drawing) => from >= drawing && to < drawing;
    }

    /// <summary>Plays a sound at the titan if its moment in the scene is now.</summary>
    void Cue(bool now, string sound)
    {
        if (now) Sfx.At(sound, TitanX);
    }

    /// <summary>Shows the pilot in the pose of a frame of the scene; hides him when it has none.</summary>
    void ShowAstro(int frame, float x)
    {
        int pose = Table.Astro[frame];
        astro.Enabled = pose >= 0;
        if (pose < 0) return;
        float y = Math.Max(Table.Y[pose], Astronaut.SnowHeight(x));
        Put(astro, GlassPaint.HelmetFrame(leaving ? "astro_leave" : "astro_board", pose, Glass), Maths.Round(x), y);
        astro.Order = Table.Front[pose] != 0 ? orderFront : orderBetween;
    }

    /// <summary>Returns the pilot's world x in a frame of a scene; the titan's own x if the frame doesn't show him.</summary>
    float PilotX(Scene scene, int frame) => TitanX + PoseX(scene, frame) * side;

    static float PoseX(Scene scene, int frame) => scene.Astro[frame] >= 0 ? scene.X[scene.Astro[frame]] : 0;
}
