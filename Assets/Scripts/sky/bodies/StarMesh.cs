using System.Runtime.InteropServices;

namespace Tarnwel;

/// <summary>A square for each star of the map. The shader puts it into the sky and works out how it shines.</summary>
static class StarMesh
{
    /// <summary>Numbers by which the shader recognises the band of distant stars and the polar star.</summary>
    const float RIVER = -2, POLAR = -1;

    /// <summary>Half the side of a star's square in pixels. The shader makes it larger where the star needs more.</summary>
    const float HALF = 0.5f;

    /// <summary>Pixels by which a star's rays reach beyond its own pixel of the sky, at the longest that can be set.</summary>
    const int REACH = 10;

    [Lasting(Because.ASSET)] static Mesh made;

    /// <summary>Column and row (from the top) on the map for each corner of the squares.</summary>
    [Lasting(Because.ASSET)] static readonly List<Vector3> places = [];

    [Lasting(Because.SCRATCH)] static readonly List<int> corners = [];

    /// <summary>Number of rows on the map. Above them the sky shows the map upside down.</summary>
    [Lasting(Because.ASSET)] static int rows;

    /// <summary>The part of the sky for which the mesh was made last: its size, and how far the view had risen.</summary>
    [Lasting(Because.ASSET)] static (Vector2 Size, float Up) shown;

    /// <summary>Returns the squares of all stars, made from the map at the first call.</summary>
    /// <param name="map">A pixel for each place of the sky. Its red is the star's brightness; 0 is no star.</param>
    public static Mesh Of(Texture map)
    {
        if (made.Lives()) return made;
        // For each corner: its offset from the star's place, the star's brightness, and the number.
        var looks = new List<Vector4>();
        places.Clear();
        (rows, shown) = (map.Height, default);
        Add(default, left: 0, low: -map.Height, right: map.Width, top: map.Height - 1, bright: 1, RIVER);
        for (int y = 0; y < map.Height; y++)
            for (int x = 0; x < map.Width; x++)
            {
                float bright = map[x, map.Height - 1 - y].R / 255f;
                if (bright <= 0) continue;
                AddStar(x, y, bright);
                if (y > 0 && y < map.Height - 1) AddStar(x, -y, bright);
            }
        Add(default, -HALF, -HALF, HALF, HALF, bright: 1, POLAR);

        made = new() { Name = "stars", Bounds = new(-0.5f, -0.5f, 1, 1) };
        made.SetPositions(places.ToArray());
        made.SetUv(0, looks.ToArray());
        Show(new(float.PositiveInfinity), up: 0);
        return made;

        void AddStar(int x, int y, float bright) =>
            Add(new(x, y, 0), -HALF, -HALF, HALF, HALF, bright, number: x + y * 0.37f);

        // Adds a square that reaches from (left, low) to (right, top) around its place. The number gives a star its colour and habits.
        void Add(Vector3 place, float left, float low, float right, float top, float bright, float number)
        {
            foreach (var (x, y) in ((float, float)[])[(left, low), (right, low), (right, top), (left, top)])
            {
                places.Add(place);
                looks.Add(new(x, y, bright, number));
            }
        }
    }

    /// <summary>Keeps only the stars that the sky has room for, since the shader works long on each.</summary>
    /// <param name="size">The sky's width and height in its own pixels.</param>
    /// <param name="up">By how many of these pixels the view has risen.</param>
    public static void Show(Vector2 size, float up)
    {
        up = MathF.Floor(up);
        if (!made.Lives() || shown == (size, up)) return;
        shown = (size, up);
        corners.Clear();
        for (int i = 0; i < places.Count; i += 4)
        {
            // The first and the last square, the distant band and the polar star, have no place on the map.
            bool star = i > 0 && i < places.Count - 4;
            if (star && (places[i].X > size.X + REACH || !Holds(size.Y + REACH, places[i].Y + up))) continue;
            corners.AddRange((ReadOnlySpan<int>)[i, i + 1, i + 2, i, i + 2, i + 3]);
        }
        made.SetIndices(CollectionsMarshal.AsSpan(corners));

        // Whether a star can be seen in this row, counted from the view's top. Below the map lies the ground, until the view has risen
        // above the whole map.
        bool Holds(float low, float row) => up < rows ? row >= 0 && row <= low : Maths.Repeat(row, 2 * rows - 2) <= low;
    }
}
