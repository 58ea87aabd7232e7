namespace Tarnwel;

/// <summary>Spent bullets that wait for the next burst, so that a fight doesn't make new ones all the time.</summary>
sealed class BulletPool(World w)
{
    readonly Stack<Bullet> bulletPool = [];

    /// <summary>Takes a bullet out of the pool, or makes one. Bullets that a test stand has left there are thrown away.</summary>
    public Bullet TakeBullet()
    {
        while (bulletPool.TryPop(out var bullet))
        {
            if (!bullet.Lives()) continue;
            if (bullet.Object.Parent == w.Stage)
            {
                bullet.Object.Active = true;
                return bullet;
            }
            bullet.Object.Discard();
        }
        return w.Start<Bullet>("Bullet");
    }

    /// <summary>Puts a spent bullet back.</summary>
    public void PoolBullet(Bullet b)
    {
        if (b.Object.Parent != w.Stage)
        {
            b.Object.Discard();
            return;
        }
        b.Object.Active = false;
        bulletPool.Push(b);
    }
}
