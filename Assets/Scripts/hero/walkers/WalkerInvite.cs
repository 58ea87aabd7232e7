namespace Tarnwel;

/// <summary>How a standing walker shows that a pilot can climb in: it turns pale, and lights run along its outline.</summary>
static class WalkerInvite
{
    /// <summary>Call it in every frame in which the walker invites.</summary>
    public static void Show(ref SpriteRenderer veil, SpriteRenderer picture, WalkerKind kind)
    {
        TitanField.Veil(ref veil, picture, Maths.Clamp01(GameConfig.I.highlight.walker));
        if (veil.Lives()) (veil.Order, veil.Object.Layer) = (picture.Order + 1, picture.Object.Layer);
        if (kind.Sheet.Invite is { Length: > 0 } paths)
            InviteLights.Draw(picture, new(picture.Object.Position.X, 0), paths, picture.FlipX, picture.Order + 2);
    }

    public static void Hide(ref SpriteRenderer veil, SpriteRenderer picture) => TitanField.Veil(ref veil, picture, 0);
}
