using System.Runtime.InteropServices;

namespace Tarnwel;

public sealed partial class Demise
{
    /// <summary>
    /// A mesh of quads in the making: a quad for each piece of the body, spark or drop of blood. The shader moves each by itself.
    /// What the shader needs for that lies in four values, a to d, at each corner.
    /// </summary>
    public sealed class Builder
    {
        /// <summary>
        /// Kinds of particles; Demise.glsl tells them by these numbers, and a piece by 0. Bits and sparks both fly, fall and lie;
        /// only their colour decides whether they shine. Motes rise.
        /// </summary>
        public const int BIT = 2, SPARK = 3, MOTE = 4;

        /// <summary>Kind of a quad that shows a whole picture.</summary>
        const int WHOLE = 1;

        /// <summary>Half the side of a piece's quad, in sides of its cell: there is room for ragged edges and turns.</summary>
        const float REACH = 1.45f;

        /// <summary>Side in pixels of the mesh's bounds.</summary>
        const float EVERYWHERE = 100000;

        static readonly Vector2[] CORNERS = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];

        /// <summary>Builders kept for reuse. Their lists have grown already, so a death in a raid allocates nothing.</summary>
        [Lasting(Because.SCRATCH)] static readonly Stack<Builder> spare = [];

        /// <summary>Meshes of deaths that are over.</summary>
        [Lasting(Because.SCRATCH)] static readonly Stack<Mesh> spareMeshes = [];

        /// <summary>Number of corners for which the lists have room at first: those of a usual death.</summary>
        const int ROOM = 2048;

        readonly List<Vector3> pos = new(ROOM);
        readonly List<Vector2> uv = new(ROOM);
        readonly List<Color32> col = new(ROOM);

        /// <summary>
        /// Second of the quad's birth, seconds of its life, size, kind. For a piece: its birth, its spin, the height at which its
        /// middle comes to lie, and 0. Births count from the effect's beginning.
        /// </summary>
        readonly List<Vector4> a = new(ROOM);

        /// <summary>Place (x, y) and velocity (z, w) at the quad's birth.</summary>
        readonly List<Vector4> b = new(ROOM);

        /// <summary>
        /// For a piece only: offset of this corner from its middle (x, y), and its column and row in the sheet (z, w).
        /// </summary>
        readonly List<Vector4> c = new(ROOM);

        /// <summary>
        /// The end of the quad's flight: x of the wall that it will hit, 1 if there is one, and how much higher the ground is
        /// where it lands than under the body.
        /// </summary>
        readonly List<Vector4> d = new(ROOM);

        Builder() { }

        /// <summary>Returns an empty builder. Bake takes it back for reuse, so it can be baked only once.</summary>
        public static Builder Begin() => spare.TryPop(out var builder) ? builder : new();

        /// <summary>Number of quads.</summary>
        public int Count => pos.Count / 4;

        /// <summary>Adds a piece of a picture.</summary>
        /// <param name="cell">Column and row of the piece in the sheet, both counted in pieces.</param>
        /// <param name="size">Side of a piece in texels.</param>
        /// <param name="birth">Second at which the piece comes off.</param>
        /// <param name="v">The piece's velocity at that second.</param>
        /// <param name="omega">Its spin in radians per second.</param>
        /// <param name="restY">Height of its middle above the ground once it lies there.</param>
        public void Piece(Frame f, Vector2 cell, float size, float birth, Vector2 v, float omega, float restY)
        {
            var middle = (cell + new Vector2(0.5f)) * size;
            var from = f.World(middle);
            var end = EndOf(from, v);
            foreach (var corner in CORNERS)
            {
                var texel = f.ClampInside(middle + size * REACH * (2 * corner - Vector2.One));
                var at = f.World(texel);
                var uv = texel / new Vector2(f.Tex.Width, f.Tex.Height);
                Vertex(at, uv, a: new(birth, omega, restY, 0), b: new(from, v.X, v.Y), c: new(at - from, cell.X, cell.Y),
                    d: end, new(255, 255, 255));
            }
        }

        /// <param name="kind"><see cref="BIT"/>, <see cref="SPARK"/> or <see cref="MOTE"/>.</param>
        /// <param name="birth">Second at which the particle appears.</param>
        /// <param name="life">Seconds for which it is seen.</param>
        /// <param name="size">Side in pixels.</param>
        /// <param name="v">Its velocity at first.</param>
        public void Particle(int kind, float birth, float life, float size, Vector2 from, Vector2 v, Color32 color)
        {
            var end = kind == MOTE ? default : EndOf(from, v);
            foreach (var corner in CORNERS)
                Vertex(from, corner, a: new(birth, life, size, kind), b: new(from, v.X, v.Y), c: default, d: end, color);
        }

        /// <summary>Adds the whole picture, with some room for flames.</summary>
        /// <param name="side">Texels of room to each side.</param>
        /// <param name="top">Texels of room above.</param>
        /// <param name="local">True if the mesh hangs on the picture's object and moves with it.</param>
        public void Whole(Frame f, float side, float top, bool local)
        {
            foreach (var corner in CORNERS)
            {
                float x = corner.X > 0 ? f.Rect.Right + side : f.Rect.X - side, y = corner.Y > 0 ? f.Rect.Top + top : f.Rect.Y;
                var texel = new Vector2(x, y);
                var at = local ? f.Local(texel) : f.World(texel);
                var uv = texel / new Vector2(f.Tex.Width, f.Tex.Height);
                Vertex(at, uv, a: new(0, 0, 0, WHOLE), b: default, c: default, d: default, new(255, 255, 255));
            }
        }

        /// <summary>Adds n drops of blood.</summary>
        /// <param name="angle">Direction in which most of them fly, in radians.</param>
        /// <param name="speed">Pixels per second of the fastest.</param>
        /// <param name="spread">How far they fan out, 1 for some 70° to each side.</param>
        /// <param name="big">Share of the drops that are two pixels large.</param>
        public void Blood(Vector2 at, float angle, float speed, int n, float spread, float big, float birth)
        {
            for (int i = 0; i < n; i++)
            {
                float off = SharedRandom.Value + SharedRandom.Value + SharedRandom.Value - 1.5f, haste = Vary(0.25f, 1);
                var color = AnyBlood();
                Particle(BIT, birth, life: Vary(1.3f, 2.6f), size: SharedRandom.Value < big ? 2 : 1, at,
                    Maths.Direction(angle + off * 1.3f * spread) * haste * speed, color);
            }
        }

        /// <summary>Makes the mesh. Its bounds are huge, so that it is always drawn: its parts fly far.</summary>
        public Mesh Bake(string name)
        {
            var mesh = SpareMesh();
            mesh.Name = name;
            mesh.SetPositions(CollectionsMarshal.AsSpan(pos));
            mesh.SetUv(0, CollectionsMarshal.AsSpan(uv));
            mesh.SetUv(1, CollectionsMarshal.AsSpan(a));
            mesh.SetUv(2, CollectionsMarshal.AsSpan(b));
            mesh.SetUv(3, CollectionsMarshal.AsSpan(c));
            mesh.SetUv(4, CollectionsMarshal.AsSpan(d));
            mesh.SetColors(CollectionsMarshal.AsSpan(col));
            mesh.SetQuads(Count);
            mesh.Bounds = new(-EVERYWHERE / 2, -EVERYWHERE / 2, EVERYWHERE, EVERYWHERE);
            mesh.Seal();
            Clear();
            spare.Push(this);
            return mesh;
        }

        static Mesh SpareMesh()
        {
            while (spareMeshes.TryPop(out var mesh))
                if (mesh.Lives()) return mesh;
            return new();
        }

        /// <summary>Takes back a mesh that nobody draws any more.</summary>
        public static void GiveBack(Mesh mesh)
        {
            mesh.Clear();
            spareMeshes.Push(mesh);
        }

        void Clear()
        {
            pos.Clear();
            uv.Clear();
            a.Clear();
            b.Clear();
            c.Clear();
            d.Clear();
            col.Clear();
        }

        void Vertex(Vector2 at, Vector2 uv, Vector4 a, Vector4 b, Vector4 c, Vector4 d, Color32 color)
        {
            pos.Add(new(at, 0));
            this.uv.Add(uv);
            this.a.Add(a);
            this.b.Add(b);
            this.c.Add(c);
            this.d.Add(d);
            col.Add(color);
        }
    }
}
