namespace Tarnwel;

public partial class World
{
    /// <summary>
    /// How two views share the screen in this frame. Places on the screen count in half heights from its middle.
    /// </summary>
    internal readonly struct ScreenSplit
    {
        /// <summary>True if the screen shows two pictures instead of one.</summary>
        public readonly bool Cut;

        /// <summary>How far the split line has turned: 0 upright, 1 level. In between its angle also depends on the screen's shape.</summary>
        public readonly float Turn;

        /// <summary>The x that each view looks at. The second view begins at the first one's and moves away from it.</summary>
        public readonly float X0, X1;

        /// <summary>How far each view is raised to its own height above the ground, not to a common one: 0 to 1.</summary>
        public readonly float OwnLift;

        /// <summary>How far the second half has slid in, from 0 to 1.</summary>
        public readonly float Rise;

        /// <summary>Width of the screen divided by its height.</summary>
        readonly float aspect;

        /// <summary>Zoom of the picture that both players share while they are close.</summary>
        readonly float sharedZoom;

        /// <summary>
        /// How far the second player is to the right of the first, as a share of the greatest distance at which they share a picture:
        /// −1 to 1, below 0 on the left.
        /// </summary>
        readonly float aside;

        public ScreenSplit(CamView a, CamView b, float aspect)
        {
            this.aspect = aspect;
            Rise = Ease.Smooth(b.rise);
            (X0, X1) = (a.soloX, Maths.LerpUnclamped(a.soloX, b.soloX, Ease.Smooth(b.fold)));
            sharedZoom = Maths.LerpUnclamped(a.camZoom, Math.Min(a.camZoom, b.camZoom), Ease.Smooth(b.join));
            float room = HalfHeightAt(sharedZoom) * aspect, between = Math.Abs(X1 - X0);
            aside = Math.Clamp((X1 - X0) / Math.Max(room, 1), -1, 1);
            Cut = between > room || b.forced > 0 || b.rise < 1;
            Turn = Math.Max(Ease.Smooth((between - room) / Math.Max(GameConfig.I.coop.coopTurn, 1)), Ease.Smooth(b.forced));
            OwnLift = !Cut ? 0 : b.levels ? 1 : Turn;
        }

        public float Middle => (X0 + X1) / 2;

        /// <summary>The zoom that a view shows: the common one at first, and more and more its own as the line turns.</summary>
        public float ZoomOf(CamView view) => Maths.LerpUnclamped(sharedZoom, view.camZoom, Turn);

        /// <summary>
        /// Factor on the height that a view shows. Once the line lies level, each half shows the share coopZoom of the usual height.
        /// </summary>
        public float Growth => 1 + Rise * Turn * (2 * Math.Max(GameConfig.I.coop.coopZoom, 0.05f) - 1);

        /// <summary>How level the split line is, 0 to 1: the sine of Turn, read as a share of a right angle.</summary>
        public float Level => Maths.Sin(Turn * Maths.PI / 2);

        /// <summary>
        /// The middle of the first player's half, the upper one once the line lies level. The second player's is opposite.
        /// </summary>
        /// <param name="firstLeft">Whether the first player has the left half while the line stands upright.</param>
        Vector2 Half(bool firstLeft) => new((firstLeft ? -1 : 1) * aspect * Maths.Cos(Turn * Maths.PI / 2) / 2, Level / 2);

        /// <summary>Direction across the split line, into the second view's half.</summary>
        public Vector2 Normal(bool firstLeft) => Vector2.Normalize(-Half(firstLeft));

        /// <summary>How far the screen extends from its middle in the normal's direction, which is up to a corner.</summary>
        public float Reach(Vector2 normal) => Math.Abs(normal.Y) + aspect * Math.Abs(normal.X);

        /// <summary>
        /// Where the first view shows what it looks at: in the middle of its half once both are well apart. Players may pass each
        /// other while the line turns. Each is then shown on the side where he is, even in the other's half, so that the picture
        /// won't jump when they come to share it.
        /// </summary>
        public Vector2 Spot0 => Place * Rise;

        /// <summary>
        /// Where the second view shows what it looks at: opposite of Spot0, but it comes from beyond the screen's edge while its
        /// half slides in.
        /// </summary>
        public Vector2 Spot1(bool firstLeft)
        {
            var normal = Normal(firstLeft);
            return Maths.Lerp(normal * Reach(normal), -Place, Rise);
        }

        /// <summary>The first player's place once the second half has slid in.</summary>
        Vector2 Place => Half(firstLeft: true) * new Vector2(aside, 1);
    }
}
