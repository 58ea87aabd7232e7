namespace Tarnwel;

public sealed partial class RocketBlast
{
    /// <summary>The squares of one explosion, each with what its material has to know of it. One list serves them all.</summary>
    sealed class Squares
    {
        [Lasting(Because.SCRATCH)] static readonly Squares shared = new();

        const int COUNT = 2 + POPS;

        readonly Vector3[] pos = new Vector3[4 * COUNT];
        readonly Vector2[] middle = new Vector2[4 * COUNT];
        readonly Vector4[] when = new Vector4[4 * COUNT], look = new Vector4[4 * COUNT];
        int n;

        public static Squares Begin()
        {
            shared.n = 0;
            return shared;
        }

        /// <param name="when">Delay, life, radius or length of the rays, and the shape: 0 the star, 1 a ball.</param>
        /// <param name="look">Seed, whether on a creature, whether on the ground, and how far it rises.</param>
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
