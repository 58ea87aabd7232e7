namespace Tarnwel;

public sealed partial class RocketBlast
{
    /// <summary>
    /// A mesh of squares in the making, one for each ball of fire, with the values by which the shader draws it. All explosions
    /// share one list.
    /// </summary>
    sealed class Squares
    {
        [Lasting(Because.SCRATCH)] static readonly Squares shared = new();

        const int COUNT = 2 + POPS;

        readonly Vector3[] pos = new Vector3[4 * COUNT];
        readonly Vector2[] middle = new Vector2[4 * COUNT];
        readonly Vector4[] when = new Vector4[4 * COUNT], look = new Vector4[4 * COUNT];

        /// <summary>Number of squares so far.</summary>
        int n;

        public static Squares Begin()
        {
            shared.n = 0;
            return shared;
        }

        /// <param name="c">Middle of the square.</param>
        /// <param name="half">Half its side in pixels.</param>
        /// <param name="when">Delay and life in seconds, radius (or length of the star's rays), shape (0 star, 1 ball).</param>
        /// <param name="look">Seed, 1 if it hits a creature, 1 if it is on the ground, pixels by which it rises.</param>
        public void Add(Vector2 c, float half, Vector4 when, Vector4 look)
        {
            int first = 4 * n;
            pos[first] = new(c.X - half, c.Y - half, 0);
            pos[first + 1] = new(c.X + half, c.Y - half, 0);
            pos[first + 2] = new(c.X + half, c.Y + half, 0);
            pos[first + 3] = new(c.X - half, c.Y + half, 0);
            middle.AsSpan(first, 4).Fill(c);
            this.when.AsSpan(first, 4).Fill(when);
            this.look.AsSpan(first, 4).Fill(look);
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
