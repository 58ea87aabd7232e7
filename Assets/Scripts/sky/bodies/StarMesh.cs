namespace Tarnwel;

/// <summary>A square for each star of the map. The shader puts it into the sky and works out how it shines.</summary>
static class StarMesh
{
    /// <summary>Brightness, 0 to 1, from which a star gets a larger square with room for its rays.</summary>
    const float LARGE = 0.6f;

    /// <summary>Numbers by which the shader recognises the band of distant stars and the polar star.</summary>
    const float RIVER = -2, POLAR = -1;

    [Lasting(Because.ASSET)] static Mesh made;

    public static Mesh Of(Texture map)
    {
        if (made.Lives()) return made;
        var (places, looks, corners) = (new List<Vector3>(), new List<Vector4>(), new List<int>());
        Add(default, left: 0, low: -map.Height, right: map.Width, top: 0, bright: 1, RIVER);
        for (int y = 0; y < map.Height; y++)
            for (int x = 0; x < map.Width; x++)
            {
                float bright = map[x, map.Height - 1 - y].R / 255f, half = bright < LARGE ? 0.5f : 2.5f;
                if (bright > 0) Add(new(x, y, 0), -half, -half, half, half, bright, number: x + y * 0.37f);
            }
        Add(default, left: -2.5f, low: -2.5f, right: 2.5f, top: 2.5f, bright: 1, POLAR);

        made = new() { Name = "stars", Bounds = new(-0.5f, -0.5f, 1, 1) };
        made.SetPositions(places.ToArray());
        made.SetUv(0, looks.ToArray());
        made.SetIndices(corners.ToArray());
        return made;

        void Add(Vector3 place, float left, float low, float right, float top, float bright, float number)
        {
            int first = places.Count;
            foreach (var (x, y) in ((float, float)[])[(left, low), (right, low), (right, top), (left, top)])
            {
                places.Add(place);
                looks.Add(new(x, y, bright, number));
            }
            corners.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
    }
}
