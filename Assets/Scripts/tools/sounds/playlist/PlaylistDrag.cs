/*
 * Lets the playlist's sound blocks and category headings share one component: each assigns its own
 * three callbacks after adding it, and an unset callback is skipped.
 */
namespace Tarnwel;

/// <summary>Passes on a drag by the left button.</summary>
public sealed class PlaylistDrag : Component, IBeginDrag, IDrag, IEndDrag
{
    public Action<PointerEvent> Begin, Move, End;

    public void OnBeginDrag(PointerEvent e) => Pass(Begin, e);
    public void OnDrag(PointerEvent e) => Pass(Move, e);
    public void OnEndDrag(PointerEvent e) => Pass(End, e);

    static void Pass(Action<PointerEvent> to, PointerEvent e)
    {
        if (e.Button == PointerButton.Left) to?.Invoke(e);
    }
}
