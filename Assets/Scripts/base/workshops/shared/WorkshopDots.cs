namespace Tarnwel;

/// <summary>
/// Single pixels of a workshop in a back and a front layer, which no light changes. Each must be put again in every frame.
/// </summary>
/// <param name="backOrder">Sorting order of the back layer, counted from the workshop's band, as frontOrder is.</param>
/// <param name="room">Number of pixels in each layer for which memory is reserved at first. There may be more.</param>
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
