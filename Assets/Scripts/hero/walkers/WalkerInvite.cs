namespace Tarnwel;

/// <summary>Shows that a pilot can climb into a standing walker: it turns pale, lights run over it, and an arrow stands above.</summary>
static class WalkerInvite
{
    /// <summary>Pixels from the walker's top to the arrow.</summary>
    const float ARROW_ABOVE = 4;

    /// <summary>
    /// Shows the invitation. It has to be called in every frame in which the walker invites. The veil is a white copy over its
    /// picture.
    /// </summary>
    public static void Show(ref SpriteRenderer veil, SpriteRenderer picture, WalkerKind kind)
    {
        TitanField.Veil(ref veil, picture, Maths.Clamp01(GameConfig.I.highlight.walker));
        if (veil.Lives()) (veil.Order, veil.Object.Layer) = (picture.Order + 1, picture.Object.Layer);
        if (kind.Sheet.Invite is { Length: > 0 } paths)
            InviteLights.Draw(picture, new(picture.Object.Position.X, 0), paths, picture.FlipX, picture.Order + 2);
        DrawArrow(picture);
    }

    static void DrawArrow(SpriteRenderer picture)
    {
        if (BoardZone.Of(picture) is not { } zone) return;
        // The arrow over a walker that only one view shows is drawn for that view alone.
        int layer = picture.Object.Layer;
        using var own = new World.ViewScope(World.ViewOnly(World.IsViewOnlyLayer(layer) ? layer : -1));
        // A room's walls are drawn over whatever lies outside, and its walkers over them.
        int order = Math.Max(Entity.ORDER_OVERLAY, picture.Order + 3);
        EnterArrow.Draw(Maths.Round(zone.Center.X, zone.Top + ARROW_ABOVE), order: order);
    }

    public static void Hide(ref SpriteRenderer veil, SpriteRenderer picture) => TitanField.Veil(ref veil, picture, k: 0);
}
