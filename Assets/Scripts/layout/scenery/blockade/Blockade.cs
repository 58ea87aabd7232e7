namespace Tarnwel;

/// <summary>
/// A pile of sand and scrap that closes a side of the training pen. Once brought down, it collapses pixel by pixel and melts
/// away. Its cells are counted like a picture's: x to the right, y down, the top row first.
/// </summary>
[NotSaved("завал загона: открыта ли сторона, пишет обучение (TrainingSave)")]
public sealed partial class Blockade : Component
{
    /// <summary>Sorting order of the pile's picture. Its effects take the next three orders.</summary>
    const int ORDER = 1992;

    /// <summary>Seconds of one step of the collapse, and the most steps in a frame.</summary>
    const float STEP = 0.05f;
    const int STEPS_MAX = 4;

    [Party] public static readonly List<Blockade> All = [];

    /// <summary>The picture's width and height in cells.</summary>
    int width, height;

    /// <summary>The world's x of the picture's left edge.</summary>
    float left;
    Texture tex;
    SpriteRenderer sr;

    /// <summary>
    /// full: the standing pile. soilSrc: its loose material. partsSrc: the colours of its rigid pieces. idsSrc: for each cell the
    /// number of its rigid piece (red, 0 for none), the kind of that piece (green), and a mark for lamps and the like (blue).
    /// </summary>
    Color32[] full, soilSrc, partsSrc, idsSrc;

    /// <summary>The standing pile's highest row in each column, −1 for an empty one.</summary>
    int[] tops;

    /// <summary>The first and the last column that hold something, −1 for none.</summary>
    int firstColumn, lastColumn;

    /// <summary>Seconds until the pile falls by itself; negative if it doesn't.</summary>
    float fallIn = -1;

    /// <summary>Seconds of the collapse that are still to be simulated.</summary>
    float simT;

    /// <summary>Side of the training pen that the pile closes: −1 left, 1 right.</summary>
    public int Side { get; private set; }

    /// <summary>World x of the pile's foot on the side of the base.</summary>
    public float Inner { get; private set; }
    public bool Gone { get; private set; }

    public static string SheetOf(int side) => side < 0 ? "blockade_l" : "blockade_r";

    public static Blockade Create(SceneObject stage, int side, float inner) => Create(stage, side, inner, SheetOf(side));

    /// <summary>
    /// Makes a blockade; null if one of its four pictures is missing, since an invisible pile would stop the hero.
    /// </summary>
    public static Blockade Create(SceneObject stage, int side, float inner, string sheet)
    {
        Texture[] images = [Tex.Raw(sheet), Tex.Raw(sheet + "_soil"), Tex.Raw(sheet + "_parts"), Tex.Raw(sheet + "_ids")];
        if (Array.Exists(images, one => !one.Lives() || one.Width != images[0].Width || one.Height != images[0].Height))
        {
            Log.Error($"Завал: нет четырёх картинок одного размера Sprites/{sheet} — завала не будет");
            return null;
        }
        var pile = new SceneObject(side < 0 ? "BlockadeLeft" : "BlockadeRight", stage).Add<Blockade>();
        pile.Init(side, inner, images);
        return pile;
    }

    void Init(int side, float inner, Texture[] images)
    {
        (Side, Inner, width, height) = (side, inner, images[0].Width, images[0].Height);
        (full, soilSrc, partsSrc, idsSrc) = (TopFirst(images[0]), TopFirst(images[1]), TopFirst(images[2]), TopFirst(images[3]));
        // "inner" is the edge of the foot's innermost pixel that looks to the base: for the left pile its right edge.
        left = inner - Innermost(full, height - 1) - (side < 0 ? 1 : 0);
        Object.Position = new(left, 0);
        FindTops();
        FindMarks();
        tex = Texture.Painted("blockade", width, height, Tex.Sheet(images[0]));
        sr = Object.AddSprite("sprite", World.LitMaterial, ORDER, Sprite.Whole(tex, default));
        OwnedAssets.Hold(Object, tex, sr.Sprite);
        All.Add(this);
    }

    /// <summary>Copies a picture's pixels with the top row first. Textures have the bottom row first.</summary>
    Color32[] TopFirst(Texture image)
    {
        Color32[] from = Tex.Sheet(image), cells = new Color32[width * height];
        for (int y = 0; y < height; y++) Array.Copy(from, (height - 1 - y) * width, cells, y * width, width);
        return cells;
    }

    void FindTops()
    {
        tops = new int[width];
        Array.Fill(tops, -1);
        for (int i = full.Length - 1; i >= 0; i--)
            if (full[i].A > 0) tops[i % width] = i / width;
        firstColumn = Array.FindIndex(tops, static top => top >= 0);
        lastColumn = Array.FindLastIndex(tops, static top => top >= 0);
    }

    /// <summary>Lets the pile fall by itself after some seconds, for a show.</summary>
    public void FallIn(float seconds) => fallIn = seconds;

    /// <summary>Removes at once what is left of the pile.</summary>
    public void Clear()
    {
        Gone = true;
        sr.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives() || Gone) return;
        float dt = Time.Delta;
        if (fallIn >= 0 && (fallIn -= dt) < 0) Fall();
        if (!Falling)
        {
            AnimateStanding(dt);
            DrawStanding();
            return;
        }
        simT += dt;
        int steps = 0;
        for (; steps < STEPS_MAX && simT >= STEP; steps++, simT -= STEP) Step();
        if (steps > 0) PaintFall();
        DrawFall();
    }

    protected override void OnGone() => All.Remove(this);
}
