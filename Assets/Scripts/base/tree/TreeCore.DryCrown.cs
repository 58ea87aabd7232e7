namespace Tarnwel;

// A second crown of dry leaves fades in over the green one: first yellow, then brown, and both become more transparent.
public partial class TreeCore
{
    /// <summary>Dryness, 0 to 1, at which nothing green is left.</summary>
    const float DRY_YELLOW = 0.6f;
    static readonly Color DRY_BROWN = new(0.8f, 0.58f, 0.4f);

    /// <summary>The dry picture of each crown; null for a crown that has none.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, Sprite> dryOf = [];

    static Sprite DryOf(Sprite crown)
    {
        if (!crown.Lives()) return null;
        if (dryOf.TryGetValue(crown, out var known)) return known;
        int frame = Tex.FrameOf(crown);
        var sheet = Tex.Maybe(crown.Texture.Name + "_dry");
        return dryOf[crown] = sheet != null && frame < sheet.Length ? sheet[frame] : null;
    }

    void DryLeaves()
    {
        if (!leafSr.Lives() || !dryLeafSr.Lives()) return;
        float dry = leafSr.Enabled ? Wither : 0, yellow = Ease.Smooth(dry / DRY_YELLOW);
        var dried = yellow > 0.001f ? DryOf(leafSr.Sprite) : null;
        float opacity = 1 - dry * Maths.Clamp01(Cfg.witherThin), share = dried.Lives() ? yellow : 0, alpha = opacity * share;
        // The green crown shows through the dry one: its alpha is such that both together have the opacity above.
        leafSr.Color = Color.White.WithAlpha(1 - alpha < 0.0001f ? 0 : opacity * (1 - share) / (1 - alpha));
        dryLeafSr.Enabled = alpha > 0.001f;
        if (!dryLeafSr.Enabled) return;
        dryLeafSr.Sprite = dried;
        dryLeafSr.FlipX = leafSr.FlipX;
        dryLeafSr.Object.LocalPosition = leafSr.Object.LocalPosition;
        dryLeafSr.Color = Color.Lerp(Color.White, DRY_BROWN, (dry - DRY_YELLOW) / (1 - DRY_YELLOW)).WithAlpha(alpha);
    }
}
