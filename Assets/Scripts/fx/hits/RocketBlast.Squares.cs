namespace Tarnwel;

public sealed partial class RocketBlast
{
    /// <summary>A ball of fire, or the white star. Lengths are in pixels, times in seconds.</summary>
    /// <param name="Room">Half the side of the square on which it is drawn.</param>
    /// <param name="Delay">Time from the explosion's beginning until it appears.</param>
    /// <param name="Radius">Its radius; for the star, the length of its rays.</param>
    /// <param name="Rise">How far it rises.</param>
    /// <param name="Seed">A random number that gives it a shape of its own.</param>
    readonly record struct Ball(Vector2 Middle, float Room, float Delay, float Life, float Radius, float Rise, float Seed);

    /// <summary>
    /// A mesh of squares in the making, one for each ball of fire, with the values by which the shader draws it. All explosions
    /// share one list.
    /// </summary>
    sealed class Squares
    {
        [Lasting(Because.SCRATCH)] static readonly Squares shared = new();

        /// <summary>Number of squares in an explosion: the star, the large ball, and the smaller ones that follow.</summary>
        const int COUNT = 2 + POPS;

        // Each square has four corners, and each corner all values of its ball.
        readonly Vector3[] pos = new Vector3[4 * COUNT];
        readonly Vector2[] middle = new Vector2[4 * COUNT];

        /// <summary>
        /// when: the ball's delay, life and radius, and 1 for a ball of fire or 0 for the star. look: its seed, whether the explosion
        /// is on a creature, the height below which nothing is drawn, and how far the ball rises.
        /// </summary>
        readonly Vector4[] when = new Vector4[4 * COUNT], look = new Vector4[4 * COUNT];

        /// <summary>Number of squares so far.</summary>
        int n;

        /// <summary>1 if the explosion is on a creature, else 0.</summary>
        float creature;

        /// <summary>Height below which nothing is drawn.</summary>
        float floor;

        public static Squares Begin(bool onCreature, float floor)
        {
            (shared.n, shared.creature, shared.floor) = (0, onCreature ? 1 : 0, floor);
            return shared;
        }

        public void Add(in Ball ball, bool star = false)
        {
            int first = 4 * n;
            var (c, half) = (ball.Middle, ball.Room);
            pos[first] = new(c.X - half, c.Y - half, 0);
            pos[first + 1] = new(c.X + half, c.Y - half, 0);
            pos[first + 2] = new(c.X + half, c.Y + half, 0);
            pos[first + 3] = new(c.X - half, c.Y + half, 0);
            middle.AsSpan(first, 4).Fill(c);
            when.AsSpan(first, 4).Fill(new(ball.Delay, ball.Life, ball.Radius, star ? 0 : 1));
            look.AsSpan(first, 4).Fill(new(ball.Seed, creature, floor, ball.Rise));
            n++;
        }

        public Mesh Bake()
        {
            var mesh = new Mesh { Name = "rocket blast" };
            mesh.SetPositions(pos);
            mesh.SetUv(0, middle);
            mesh.SetUv(1, when);
            mesh.SetUv(2, look);
            mesh.SetQuads(n);
            mesh.MeasureBounds();
            mesh.Seal();
            return mesh;
        }
    }
}
