namespace Zelko;

/// <summary>The ring of carried weapons.</summary>
static class WeaponSlots
{
    public const int Count = 3;

    /// <summary>The nearest slot in a direction (1 or -1) that holds a weapon; the same slot when no other does.</summary>
    public static int Neighbour(iGameState state, int slot, int direction)
    {
        for (int distance = 1; distance < Count; distance++)
        {
            int candidate = (slot + direction * distance + Count) % Count;
            if (state.GetWeapon(candidate) != null)
                return candidate;
        }
        return slot;
    }
}
