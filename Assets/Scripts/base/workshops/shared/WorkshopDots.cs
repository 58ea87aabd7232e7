namespace Tarnwel;

/// <summary>
/// Single shining pixels of a workshop, behind and in front of its walls. Each must be put again in every frame.
/// </summary>
/// <param name="backOrder">Sorting order of the pixels behind the walls, counted from the workshop's band.</param>
/// <param name="frontOrder">Sorting order of those in front.</param>
/// <param name="room">Number of pixels on each side for which memory is reserved at first. There may be more.</param>
public sealed class WorkshopDots(PartWorkshop shop, string name, int backOrder, int frontOrder, int room = 128)
{
    readonly DotBatch back = new(shop.Object, name + "_back", shop.Band + backOrder, room: room),
        front = new(shop.Object, name + "_front", shop.Band + frontOrder, room: room);

    Vector2 origin;

    public void Begin()
    {
        origin = shop.Pos;
        back.Begin();
        front.Begin();
    }

    /// <param name="at">From the middle of the workshop's foot.</param>
    public void Put(Vector2 at, Color color, bool inFront) =>
        (inFront ? front : back).Put(origin.X + Maths.Round(at.X), origin.Y + Maths.Round(at.Y), 1, 1, color);

    public void End()
    {
        back.End();
        front.End();
    }
}
