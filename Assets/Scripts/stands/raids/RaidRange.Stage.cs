using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Photographs the film, a strip of the night's creatures, on a small stage far outside the game's view, whenever it has changed.
public sealed partial class RaidRange
{
    const int STAGE_LAYER = 3;

    /// <summary>Place of the stage in the world.</summary>
    static readonly Vector2 FAR = new(-140_000, 90_000);

    SceneObject stage;

    /// <summary>The camera that photographs the film.</summary>
    Camera eye;

    /// <summary>The photo.</summary>
    RenderTexture rt;
    readonly List<Figure> figures = [];

    void MakeStage()
    {
        if (stage.Lives() || App.NoGraphics) return;
        stage = new("RaidRangeStage") { Position = FAR };
        eye = new SceneObject("eye", stage) { Layer = STAGE_LAYER }.Add<Camera>();
        (eye.ClearColor, eye.Mask, eye.Near, eye.Far, eye.Enabled) = (CLEAR, 1 << STAGE_LAYER, 0.1f, 200, false);
    }

    void FitTarget(int width, int height)
    {
        if (!rt.Lives() || (rt.Width, rt.Height) != (width, height))
        {
            rt.Discard();
            rt = new(width, height) { Name = "RaidRangeFilm" };
            eye.Target = rt;
            film.Texture = rt;
        }
        var size = new Vector2(width, height) / PixelSize;
        // The picture begins a pixel below the stage's floor.
        eye.HalfHeight = size.Y / 2;
        eye.Object.LocalPosition = new(size.X / 2, size.Y / 2 - 1);
        eye.Object.Z = -20;
    }

    void DropFilm()
    {
        stage.Discard();
        rt.Discard();
    }

    /// <summary>Returns the figure with this index, and makes it if there are fewer.</summary>
    Figure Take(int i)
    {
        while (figures.Count <= i) figures.Add(new(stage));
        return figures[i];
    }

    /// <summary>A creature of the film. Figures are used again for other creatures.</summary>
    sealed class Figure(SceneObject stage)
    {
        public readonly SceneObject Root = new("figure", stage);
        Rig rig;
        SpriteRenderer whole;

        /// <param name="dir">Side to which the creature looks: −1 left, 1 right.</param>
        public void Dress(RaidPlan.Exit exit, Vector2 at, int dir, int order, Color tint)
        {
            Root.Active = true;
            Root.LocalPosition = at;
            bool built = exit.Breed.Alien != null && exit.Body != null && exit.Chassis != null;
            if (built) DressRig(exit, dir, order, tint);
            else DressWhole(exit, dir, order, tint);
            if (rig != null) rig.Visible = built;
            if (whole.Lives()) whole.Enabled = !built;
            ToLayer(Root);
        }

        void DressRig(RaidPlan.Exit exit, int dir, int order, Color tint)
        {
            rig ??= new(Root, World.UnlitMaterial, 0, onShow: true) { HazeLayer = STAGE_LAYER, Unscaled = true };
            var kind = exit.Breed.Alien;
            rig.Facing = rig.ForceSide = dir;
            rig.Assemble(kind.Head, exit.Body.Sheet, exit.Chassis.Sheet, kind.BodyMount, kind.HeadMount);
            rig.Pose(0);
            rig.SetOrder(order);
            rig.Tint(tint);
        }

        void DressWhole(RaidPlan.Exit exit, int dir, int order, Color tint)
        {
            if (!whole.Lives()) whole = Root.AddSprite("whole", World.UnlitMaterial);
            whole.Sprite = Tex.One(SheetOf(exit));
            whole.FlipX = exit.Breed.Beast is { Mirror: true } ? dir > 0 : dir < 0;
            (whole.Order, whole.Color) = (order, tint);
        }

        static void ToLayer(SceneObject part)
        {
            part.Layer = STAGE_LAYER;
            foreach (var child in part.Children) ToLayer(child);
        }
    }
}
