namespace Tarnwel;

// Films each pair of figures with a camera of its own, on a piece of ground far from all play.
public sealed partial class GaitStand
{
    /// <summary>Layer of all figures and their ground: the cells' cameras draw nothing else.</summary>
    const int STAGE_LAYER = 3;

    /// <summary>Pixels of the world between two cells, and where the first one stands.</summary>
    const float CELL_STEP = 3000;
    static readonly Vector2 FAR = new(0, 120_000);

    readonly List<Cell> cells = [];
    SceneObject stage;

    void BuildStage()
    {
        stage = new("GaitStage") { Position = FAR, Active = false };
        for (int i = 0; i < cells.Count; i++)
            cells[i].Build(new("cell_" + i, stage) { LocalPosition = new(CELL_STEP * i, 0) });
        SecretGuests.Layer(stage, STAGE_LAYER);
        Log.Info("Стенд хода: пар на экране " + cells.Count);
    }

    /// <summary>
    /// One thing that walks twice, for comparison: on the left as it once did in the game, with frames timed by the seconds, and
    /// on the right as it does now, by the ground that it covers.
    /// </summary>
    sealed class Cell(Gait gait)
    {
        /// <summary>Pixels of ground that show below the feet.</summary>
        const float BELOW = 5;

        /// <summary>Height in pixels of the marks on the ground.</summary>
        const float RISK_H = 3;

        /// <summary>Limits in pixels for the width and the height of the cell's picture.</summary>
        const int LEAST_SIDE = 32, MOST_SIDE = 4096;

        static readonly Color BACK = new(0.05f, 0.06f, 0.08f), MARK_COLOR = new(0.55f, 1, 1, 0.5f);

        public readonly Gait Gait = gait;
        public RawImage Screen;

        /// <summary>Texts: the name and the stride, how the legs once moved, and how they move now.</summary>
        public Label Head, OldLine, NewLine;

        /// <summary>Pixels from one mark on the ground to the next: one stride.</summary>
        readonly float step = Math.Max(1, Maths.Round(gait.Stride));

        RenderTexture film;
        Camera eye;

        /// <summary>The strip of ground, and the marks on it.</summary>
        SpriteRenderer ground, marks;
        Figure byTime, byPath;

        /// <summary>Pixels that the ground and the marks have moved within one tile.</summary>
        float groundAt, marksAt;

        public void Build(SceneObject root)
        {
            ground = root.AddSprite("ground", World.UnlitMaterial, -10, Tex.One("ground"));
            marks = root.AddSprite("marks", World.UnlitMaterial, -9, Comb((int)Math.Max(2, step)));
            marks.Color = MARK_COLOR;
            OwnedAssets.Hold(marks.Object, marks.Sprite, marks.Sprite.Texture);
            (byTime, byPath) = (new(new("byTime", root), Gait), new(new("byPath", root), Gait));
            eye = new SceneObject("eye", root).Add<Camera>();
            (eye.ClearColor, eye.Mask, eye.Near, eye.Far) = (BACK, 1 << STAGE_LAYER, 0.1f, 200);
            eye.Object.Z = -20;
        }

        /// <summary>Paints the marks: a light pixel at the left end of each step.</summary>
        static Sprite Comb(int step) =>
            Sprite.Painted("marks", step, (int)RISK_H, new(0, 1), static (x, _) => x == 0 ? Color.White : default);

        /// <param name="zoom">Pixels of the screen for a pixel of the world.</param>
        /// <param name="speed">Pixels of the world that both figures walk per second.</param>
        public void Tick(float zoom, float speed, float dt)
        {
            MakeFilm();
            var view = new Vector2(film.Width, film.Height) / zoom;
            eye.HalfHeight = view.Y / 2;
            eye.Object.LocalPosition = new(0, view.Y / 2 - BELOW);
            Roll(ground, ref groundAt, ground.Sprite.Lives() ? ground.Sprite.Rect.Size : Vector2.One, view.X, speed * dt);
            Roll(marks, ref marksAt, new(step, RISK_H), view.X, speed * dt);
            byTime.Walk(-view.X / 4, dt, Gait.ByTime(speed));
            byPath.Walk(view.X / 4, dt, Gait.ByPath(speed));
        }

        /// <summary>Moves a strip of ground to the left while the walkers stay in place.</summary>
        static void Roll(SpriteRenderer strip, ref float at, Vector2 tile, float view, float by)
        {
            at = Maths.Repeat(at + by, tile.X);
            strip.TiledSize = new(view + 3 * tile.X, tile.Y);
            strip.Object.LocalPosition = new(-view / 2 - tile.X - at, 0);
        }

        /// <summary>
        /// Makes the cell's picture, one texel for each pixel of the screen, and again when the window's size has changed.
        /// </summary>
        void MakeFilm()
        {
            var size = Screen.Box.Rect.Size * Screen.Box.Canvas.ScaleFactor;
            int width = Math.Clamp(Maths.RoundInt(size.X), LEAST_SIDE, MOST_SIDE);
            int height = Math.Clamp(Maths.RoundInt(size.Y), LEAST_SIDE, MOST_SIDE);
            if (film.Lives() && (film.Width, film.Height) == (width, height)) return;
            DropFilm();
            film = new(width, height) { Name = "GaitFilm", Filter = Filtering.Point };
            (eye.Target, Screen.Texture) = (film, film);
        }

        public void DropFilm()
        {
            if (eye.Lives()) eye.Target = null;
            if (Screen.Lives()) Screen.Texture = null;
            film.Discard();
        }
    }

    /// <summary>One of the two figures of a cell.</summary>
    sealed class Figure
    {
        readonly SceneObject root;
        readonly Rig rig;
        readonly SpriteRenderer whole;
        readonly Sprite[] frames;

        /// <summary>The frame that is shown, with its fraction.</summary>
        float at;

        public Figure(SceneObject root, Gait gait)
        {
            this.root = root;
            var unlit = World.UnlitMaterial;
            if (gait.Whole)
            {
                frames = Tex.Frames(gait.Sheet);
                whole = root.AddSprite("whole", unlit, 0);
                return;
            }
            rig = new(root, unlit, 0, onShow: true) { HazeLayer = STAGE_LAYER, Unscaled = true, Facing = 1 };
            rig.Assemble(gait.Head, gait.Body, gait.Chassis, gait.BodyMount, gait.HeadMount);
        }

        public void Walk(float x, float dt, float fps)
        {
            root.LocalPosition = new(x, 0);
            rig?.Walk(dt, fps);
            if (frames is not { Length: > 0 }) return;
            at = Maths.Repeat(at + fps * dt, frames.Length);
            whole.Sprite = frames[Math.Min((int)at, frames.Length - 1)];
        }
    }
}
