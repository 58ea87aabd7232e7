namespace Tarnwel;

public partial class OutpostBuild
{
    /// <summary>
    /// The box around a part's pixels. Base (the middle of its foot) and Mid (its middle) count from the sprite's pivot, the
    /// hooks from Base.
    /// </summary>
    readonly record struct Geo(Vector2 Base, Vector2 Mid, Vector2 HookL, Vector2 HookR, float Width, float Height);

    /// <summary>A part on its way from the depot's pile to its place.</summary>
    sealed class Cargo
    {
        /// <summary>Share of the lift in which a part comes upright.</summary>
        const float UPRIGHT_BY = 0.8f;

        /// <summary>Shares of the lift between which a mirrored part turns round.</summary>
        const float SPIN_FROM = 0.2f, SPIN_TO = 0.8f;

        /// <summary>Width of a part that is seen edge on, as a share of its full width.</summary>
        const float EDGE = 0.06f;

        [Lasting(Because.ASSET)] static readonly Dictionary<int, Geo> shapes = [];

        public readonly DepotPile.Piece Piece;
        public readonly Geo Geo;

        /// <summary>World place to which the middle of the part's foot is brought.</summary>
        public readonly Vector2 Target;

        /// <summary>
        /// Sheet of the building that the part is set on, which must be finished first; null for a part of the portal.
        /// </summary>
        public string On;

        /// <summary>The part of the portal that must be placed before this one; null if none must.</summary>
        public Cargo After;

        /// <summary>Place and speed: of the part's middle until it is lifted, then of the middle of its foot.</summary>
        public Vector2 P, V;

        /// <summary>Whether a pair of drones comes for the part, has hooked it, lifted it off the pile, and placed it.</summary>
        public bool Taken, Grabbed, Lifted, Placed;

        /// <summary>The object that carries the part's pictures, at its middle.</summary>
        public SceneObject Hold;

        readonly Sprite sprite;
        readonly Sprite[] turnF;
        SpriteRenderer part, turn;

        public Cargo(DepotPile.Piece piece, Vector2 origin)
        {
            (Piece, sprite) = (piece, Tex.Pick(Tex.Frames(piece.Sheet), piece.Index));
            turnF = piece.Turn == "" ? [] : Tex.Frames(piece.Turn);
            Geo = sprite.Lives() ? Shape(sprite) : default;
            Target = origin + Geo.Base;
        }

        /// <summary>Whether this is a part of the portal, which waits for the part in After and not for a building.</summary>
        public bool Chain => Piece.Sheet == DepotPile.PORTAL;

        /// <summary>The part's picture; null if it is missing.</summary>
        public Sprite Picture => sprite;

        /// <summary>Half the part's height as it lies in the pile: a part with an angle lies on its side there.</summary>
        public float PosedHalf => (Piece.Angle != 0 ? Geo.Width : Geo.Height) / 2;

        public static Geo Shape(Sprite s)
        {
            if (shapes.TryGetValue(s.Id, out var known)) return known;
            var all = Tex.Pixels(s, out int w, out int h);
            var box = Tex.InkOf(s) is { W: > 0 } ink ? ink : new RectInt(0, 0, w, h);
            var hooks = CargoRopes.Hooks(Cut(all, w, box), box.W, box.H);
            var corner = new Vector2(box.X, box.Y) - s.PivotPixels;
            return shapes[s.Id] = new(
                corner + new Vector2(box.W / 2, 0), corner + new Vector2(box.W, box.H) / 2, hooks[0], hooks[^1], box.W, box.H);
        }

        public void MakeHold(SceneObject parent)
        {
            Hold.Alive()?.Discard();
            Hold = new("cargo", parent);
            // In the depot's pile a part's frame is its sorting order too.
            part = Hold.AddSprite("part", World.LitMaterial, order: Piece.Frame, sprite, -Geo.Mid, shown: false);
            turn = Hold.AddSprite("turn", World.LitMaterial, order: Piece.Frame, shown: false);
        }

        public void AttachTo(SceneObject parent, int order)
        {
            Hold.SetParent(parent);
            part.Order = turn.Order = order;
        }

        /// <summary>Moves the picture of a lifted part so that its foot is at P.</summary>
        public void Follow() => Hold.Position = P - Geo.Base + Geo.Mid;

        /// <summary>Shows the part on its way out of the pile.</summary>
        /// <param name="u">From 0, as it lies in the pile, to 1, upright and bright.</param>
        public void Pose(float u, bool shown)
        {
            float tone = Maths.Lerp(Piece.Tone, 1, u);
            (Hold.Position, Hold.Scale) = (P, new(Spin(u), 1));
            part.Color = turn.Color = new(tone, tone, tone);
            turn.Enabled = shown && turnF.Length > 0 && u < UPRIGHT_BY;
            part.Enabled = shown && !turn.Enabled;
            if (!turn.Enabled) return;
            turn.Sprite = Tex.PickShare(turnF, Upright(u));
            var middle = Maths.Lerp(Piece.TurnFrom, Piece.TurnTo, Upright(u)) + new Vector2(0, turn.Sprite.Rect.Size.Y / 2);
            turn.Object.LocalPosition = -middle;
        }

        /// <summary>Returns where Geo's HookL or HookR is during the lift, relative to the part's middle; u as in Pose.</summary>
        public Vector2 HookNow(Vector2 hook, float u)
        {
            Vector2 arm = Geo.Base + hook - Geo.Mid, way = Maths.Direction((1 - Upright(u)) * Piece.Angle * Maths.TO_RADIANS);
            return new((arm.X * way.X - arm.Y * way.Y) * Spin(u), arm.X * way.Y + arm.Y * way.X);
        }

        /// <summary>How far the part has come upright, in the steps of its turning sheet.</summary>
        float Upright(float u)
        {
            float share = Ease.Smooth(u / UPRIGHT_BY), steps = turnF.Length - 1;
            return steps > 0 ? Maths.Round(share * steps) / steps : share;
        }

        /// <summary>Returns the factor on the part's width as it turns round; below 0 it is still mirrored.</summary>
        float Spin(float u)
        {
            if (!Piece.Flip) return 1;
            float width = Maths.Smooth(-1, 1, Maths.Share(SPIN_FROM, SPIN_TO, u));
            return Math.Abs(width) >= EDGE ? width : width < 0 ? -EDGE : EDGE;
        }
    }

    /// <summary>Copies a box out of a picture with this width.</summary>
    static Color32[] Cut(Color32[] pixels, int width, RectInt box)
    {
        var cut = new Color32[box.W * box.H];
        for (int row = 0; row < box.H; row++) Array.Copy(pixels, (box.Y + row) * width + box.X, cut, row * box.W, box.W);
        return cut;
    }
}
