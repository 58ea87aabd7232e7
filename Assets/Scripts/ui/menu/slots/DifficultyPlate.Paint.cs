namespace Tarnwel;

public sealed partial class DifficultyPlate
{
    // While the setting's row is selected: RASP is the chosen level's bar, the skull's eyes and its sparks, and THIN_LIT the thin
    // bars up to the skull. THIN_LIT_DIM: these thin bars while another row is selected.
    static readonly Color
        RASP         = new Color32(170, 59, 181),
        THIN_LIT     = new Color32(70, 190, 205),
        THIN_LIT_DIM = new Color32(170, 178, 190);
    static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

    /// <summary>Size in pixels that counts for a skull whose sheet is missing.</summary>
    static readonly Vector2 UNSEEN_SKULL = new(11, 10);

    [Lasting(Because.ASSET)] static Sprite white;

    Image skull, eyes;
    readonly Image[] bars = new Image[BARS];

    /// <summary>Makes the pictures: bars and sparks under the skull, its eyes over it.</summary>
    /// <param name="given">Picture to use for the skull; null to make one.</param>
    void Build(Image given)
    {
        if (!white.Lives()) white = new(Texture.White, new(0, 0, 1, 1), MIDDLE);
        skull = given ?? NewImage("skull", Color.White);
        for (int i = 0; i < BARS; i++) bars[i] = Under("bar", Color.White);
        for (int i = 0; i < TRAIL_POOL; i++)
        {
            moteImg[i] = Under("mote", RASP);
            moteImg[i].Enabled = false;
        }
        eyes = NewImage("eyes", RASP);
    }

    Image NewImage(string name, Color colour)
    {
        var image = new UiObject(name, host).Add<Image>();
        (image.Color, image.CatchesPointer) = (colour, false);
        return image;
    }

    Image Under(string name, Color colour)
    {
        var image = NewImage(name, colour);
        image.Sprite = white;
        image.Box.Index = skull.Box.Index;
        return image;
    }

    /// <summary>
    /// Places a picture by its middle, in the plate's pixels, so that its edges lie on whole pixels of the screen.
    /// </summary>
    void Place(Image image, float px, float py, Vector2 size)
    {
        float scale = Math.Max(host.WorldScale.X, 0.0001f);
        var box = image.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot, box.Size) = (MIDDLE, MIDDLE, default, size * Unit);
        var corner = (new Vector2(px, py) - size / 2) * (Unit * scale);
        // Halves all go up, or the bars would stand at uneven distances.
        box.Place = new Vector2(MathF.Floor(corner.X + 0.5f), MathF.Floor(corner.Y + 0.5f)) / scale;
    }

    /// <summary>Moves the skull on by a frame, and draws the plate.</summary>
    /// <param name="chosen">Whether the setting's row is the selected one.</param>
    public void Paint(bool chosen)
    {
        float dt = Time.RealDelta;
        Move(dt, ReleaseMode.Difficulty);
        int shown = Nearest(x, best: 0);
        PaintBars(chosen);

        skull.Sprite = Tex.One(SKULL[shown]);
        var size = skull.Sprite.Lives() ? skull.Sprite.Rect.Size : UNSEEN_SKULL;
        // Each bar is a pixel higher than the last.
        float bar = Math.Clamp((x - BarX(0)) / STEP, 0, BARS - 1), y = BASE + LOW + bar + SKULL_GAP + size.Y / 2;
        (skullC, skullHalf) = (new(x, y), size / 2);
        Place(skull, x, y, size);

        // The eyes of the easy skull never glow.
        eyes.Enabled = chosen && shown > 0;
        if (eyes.Enabled)
        {
            eyes.Sprite = Tex.One(EYES[shown]);
            Place(eyes, x, y, size);
        }
        Trail(chosen, shown, skullC, size, dt);
    }

    void PaintBars(bool chosen)
    {
        for (int i = 0; i < BARS; i++)
        {
            bool main = Array.IndexOf(MAINS, i) >= 0;
            float at = BarX(i), high = i + LOW;
            Place(bars[i], at, high / 2 + BASE, new(main ? 3 : 1, high));
            bars[i].Color =
                main && Math.Abs(at - x) < 0.5f ? chosen ? RASP : ReleaseMenu.MenuWhite // the level on which the skull stands
                : at > x + 0.5f ? ReleaseMenu.Unselected                                // to the right of the skull
                : main ? chosen ? ReleaseMenu.MenuAccent : ReleaseMenu.MenuWhite        // an easier level
                : chosen ? THIN_LIT : THIN_LIT_DIM;
        }
    }
}
