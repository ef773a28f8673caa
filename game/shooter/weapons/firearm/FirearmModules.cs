namespace Vantrel.Shooter;

/// <summary>What all hosts of firearm modules do alike.</summary>
internal static class FirearmModules
{
    /// <summary>
    /// Tells whether the module has changed. The new one must be stored by now: enabling it makes it register once more.
    /// </summary>
    public static bool Swap(IFirearmModule? from, IFirearmModule? to)
    {
        if (from == to)
            return false;

        from?.Disable();
        to?.Enable();
        return true;
    }
}
