namespace Tarnwel;

/// <summary>One side of a workshop: a mast that takes its price, a call for a robot, and the robot that came.</summary>
public abstract class WorkshopBay
{
    /// <summary>Number of sorting orders inside the building into which the robot's own layers are squeezed.</summary>
    const int ROBOT_ORDERS = 3;

    /// <summary>Height in pixels of the lamp that calls a robot.</summary>
    const int LAMP_HEIGHT = 4;

    /// <summary>−1 for the left bay, 1 for the right one.</summary>
    public readonly int S;
    public readonly HivePay Pay;

    /// <summary>The bay's call for a robot; not a sorting order, as elsewhere.</summary>
    public readonly FactoryCall Order;

    /// <summary>Seconds that the bay has been in its stage.</summary>
    public float T;

    /// <summary>The robot that came; null before and after.</summary>
    public Robot Who;

    /// <summary>Record of a robot that was used up, kept until the part is finished.</summary>
    public RobotSave Spent;

    /// <param name="x">Where in the world the robot is to stand.</param>
    protected WorkshopBay(RocketWorkshop shop, int side, string payName, Robot.Role role, float x)
    {
        S = side;
        Pay = new SceneObject(payName + (side < 0 ? "_l" : "_r"), shop.Object.Parent).Add<HivePay>();
        Pay.Open = true;
        Order = new(shop, role, x);
    }

    /// <summary>Whether the bay has been paid, and calls or holds its robot.</summary>
    public abstract bool Taken { get; }

    /// <summary>
    /// Lets the bay be paid while the workshop takes orders. Returns true in the frame in which the price has been paid.
    /// </summary>
    public bool TakePayment(RocketWorkshop shop)
    {
        Order.Open = false;
        Pay.Open = shop.TakesOrders;
        if (!Pay.Open || !Pay.Full) return false;
        Pay.Spend();
        Pay.Open = false;
        return true;
    }

    /// <summary>Calls a robot by a lamp at the mast's foot. Returns true once the robot has come.</summary>
    /// <param name="where">The workshop's name, for the log.</param>
    public bool Call(string where, float lampY, int lampOrder)
    {
        Order.Open = true;
        Who = Order.Take(where);
        if (Who == null)
            Blinker.Call(Order.Role, new(Pay.X - LAMP_HEIGHT / 2f, lampY), lampOrder, LAMP_HEIGHT, Pay.X, call: true);
        return Who != null;
    }

    /// <summary>
    /// Draws the robot inside the building from now on: its layers are squeezed into a few orders, from this one upward.
    /// </summary>
    public void Inside(int order)
    {
        if (!Who.Lives()) return;
        var layers = Who.Object.GetAll<SpriteRenderer>(inactiveToo: true);
        var orders = layers.Where(static layer => layer.Enabled).Select(static layer => layer.Order).Distinct().Order().ToList();
        foreach (var layer in layers)
        {
            int below = orders.Count(other => other < layer.Order);
            layer.Order = order + Math.Min(below, ROBOT_ORDERS - 1);
        }
    }

    /// <summary>Removes the robot from the world; only its record stays.</summary>
    public void UseUp()
    {
        if (Who.Lives())
        {
            Spent = World.SpentRobot(Who, Order.X);
            World.I.Alive()?.Robots.Remove(Who);
            Who.Object.Discard();
        }
        Who = null;
    }
}
