namespace Tarnwel;

/// <summary>Draws a body's pictures torn and tinted for a while, and then gives each its own material back.</summary>
/// <param name="seed">Keeps two bodies from tearing alike.</param>
public sealed class PortalGlitchCover(float seed)
{
    /// <summary>Patterns of tearing per second.</summary>
    public const int PATTERN_RATE = 20;

    /// <summary>Tearing up to this strength isn't seen, nor is a loss of opacity up to this share.</summary>
    const float UNSEEN = 0.001f;

    static readonly int GLITCH_ID = Shaders.Id("_Glitch"), RECT_ID = Shaders.Id("_Rect"), TINT_ID = Shaders.Id("_Tint");

    readonly Material glitch = Assets.Load<Material>("Materials/PortalGlitch");
    readonly List<SpriteRenderer> covered = [];

    /// <summary>The material that each covered picture had.</summary>
    readonly List<Material> was = [];

    /// <summary>
    /// Covers these pictures, and uncovers all others. An opaque body that isn't torn is uncovered too, whatever its tint.
    /// </summary>
    /// <param name="strength">How much the pictures are torn, 0 to 1.</param>
    /// <param name="tint">Multiplies their colours and their opacity.</param>
    public void Apply(List<SpriteRenderer> layers, float strength, Color tint)
    {
        if (strength <= UNSEEN && tint.A >= 1 - UNSEEN || glitch == null)
        {
            Release();
            return;
        }
        for (int i = covered.Count - 1; i >= 0; i--)
            if (!layers.Contains(covered[i])) Restore(i);
        foreach (var layer in layers)
            if (layer.Lives() && layer.Sprite.Lives()) Cover(layer, strength, tint);
    }

    public void Release()
    {
        for (int i = covered.Count - 1; i >= 0; i--) Restore(i);
    }

    void Cover(SpriteRenderer layer, float strength, Color tint)
    {
        if (!covered.Contains(layer))
        {
            covered.Add(layer);
            was.Add(layer.Material);
        }
        var (box, sheet) = (layer.Sprite.Rect, layer.Sprite.Texture);
        layer.Material = glitch;
        layer.Values.Set(GLITCH_ID, new Vector4(strength, seed + MathF.Floor(WorldTime.Now * PATTERN_RATE), 0, 0));
        var size = new Vector4(sheet.Width, sheet.Height, sheet.Width, sheet.Height);
        layer.Values.Set(RECT_ID, new Vector4(box.X, box.Y, box.Right, box.Top) / size);
        layer.Values.Set(TINT_ID, tint);
    }

    void Restore(int i)
    {
        if (covered[i].Alive() is { } layer)
        {
            layer.Material = was[i];
            layer.Values.Clear();
        }
        covered.RemoveAt(i);
        was.RemoveAt(i);
    }
}
