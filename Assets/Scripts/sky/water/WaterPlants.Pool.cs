namespace Tarnwel;

// The renderers that show the plants. They are handed out again in each frame.
public partial class WaterPlants
{
    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, (int Rows, Sprite Foot)> foreCache = [];

    /// <param name="green">True for plants that wither with the grass.</param>
    sealed class Pool(SceneObject root, string layer, int order, bool green)
    {
        readonly List<SpriteRenderer> items = [];
        int used;

        public void Begin() => used = 0;

        /// <param name="tier">Added to the sorting order, so that neighbours which overlap keep their order.</param>
        public void Put(Sprite sprite, Vector2 at, bool flip, int tier)
        {
            if (used == items.Count)
            {
                items.Add(root.AddSprite("plant"));
                items[used].SortingLayer = layer;
            }
            var sr = items[used++];
            sr.Material = green ? GrassDry.Material : World.LitMaterial;
            (sr.Sprite, sr.FlipX, sr.Order) = (sprite, flip, order + tier);
            (sr.Object.Position, sr.Enabled) = (at, true);
        }

        public void End()
        {
            for (int i = used; i < items.Count; i++) items[i].Enabled = false;
        }

        public void Tint(Color color)
        {
            for (int i = 0; i < used; i++) (items[i].Color, items[i].Enabled) = (color, color.A > 0);
        }
    }

    /// <summary>The lowest rows of a frame, which are drawn again in front of the water that covers them.</summary>
    static Sprite Fore(Sprite frame, int rows)
    {
        if (foreCache.TryGetValue(frame, out var known) && known.Rows == rows && known.Foot.Lives()) return known.Foot;
        known.Foot.Alive()?.Discard();
        var box = frame.Rect;
        var foot = new Sprite(frame, new(box.X, box.Y, box.W, Math.Min(rows, box.H)), new(frame.Pivot.X, 0), frame.PixelsPerUnit);
        foreCache[frame] = (rows, foot);
        return foot;
    }
}
