namespace Tarnwel;

/// <summary>A magnified copy of the hero's backpack in the screen's lower right corner, for people who watch the bot.</summary>
[NotSaved("показывает рюкзак бота на экране")]
public sealed class BotPackView : Component
{
    /// <summary>Half the height in pixels of a view at the usual zoom. At others the copy is scaled, to look the same.</summary>
    const float BASE_HALF = 180;

    /// <summary>Factor by which the copy is larger than the backpack.</summary>
    const float SCALE = 2;

    /// <summary>Pixels from the copy to the corner.</summary>
    const float MARGIN = 10;

    /// <summary>Depth at which the copy hangs in front of the camera.</summary>
    const float BEFORE_CAMERA = 10;

    /// <summary>Sorting order, in front of the world.</summary>
    const int ORDER = 8240;

    /// <summary>The backpack that was copied.</summary>
    Backpack shown;

    /// <summary>The magnified copy.</summary>
    SceneObject lens;
    Material unlit;

    protected override void OnLate()
    {
        var (cam, pack) = (Camera.Main, World.I.Alive()?.Protagonist.Alive()?.pack);
        if (!cam.Lives() || !pack.Lives())
        {
            if (lens.Lives()) lens.Active = false;
            return;
        }
        if (pack != shown || !lens.Lives()) Build(cam, pack);
        lens.Active = true;
        float zoom = cam.HalfHeight / BASE_HALF, margin = MARGIN * zoom;
        lens.Scale = new(SCALE * zoom);
        var corner = cam.Object.Position + new Vector2(cam.HalfWidth - margin, margin - cam.HalfHeight);
        // In a small window the frame counter reaches higher than the margin.
        corner.Y = Math.Max(corner.Y, cam.ToWorld(new(0, FrameCounter.Top)).Y);
        if (LowerRight() is { } own) lens.Position += corner - own;
    }

    void Build(Camera cam, Backpack pack)
    {
        if (lens.Lives()) lens.Active = false;
        shown = pack;
        lens = pack.Lens(cam.Object, SCALE, ORDER, withCover: false);
        (lens.LocalPosition, lens.LocalZ) = (default, BEFORE_CAMERA);
        unlit ??= World.UnlitMaterial;
        if (unlit == null) return;
        foreach (var layer in lens.GetAll<SpriteRenderer>(inactiveToo: true))
            if (layer.Material == World.LitMaterial) layer.Material = unlit;
    }

    /// <summary>Lower right corner of the box around the copy's layers; null while they have no pictures.</summary>
    Vector2? LowerRight()
    {
        Vector2? corner = null;
        foreach (var child in lens.Children)
        {
            if (child.Get<SpriteRenderer>() is not { Sprite: not null } layer) continue;
            var box = layer.Bounds;
            corner = corner is { } c ? new(Math.Max(c.X, box.Right), Math.Min(c.Y, box.Y)) : new Vector2(box.Right, box.Y);
        }
        return corner;
    }
}
