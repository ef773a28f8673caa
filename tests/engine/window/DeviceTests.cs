/*
 * Checks that OpenAddress passes on web and mail addresses and returns true, but returns false for
 * files, programs and empty text and opens nothing.
 */
namespace Vantrel.Tests;

public sealed class DeviceTests
{
    [Theory]
    [InlineData("https://example.org/store?id=1", true)]
    [InlineData("mailto:?subject=Play%20Vantrel&body=Come%0Aalong", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calc.exe", false)]
    [InlineData("", false)]
    public void OpensOnlyWebAndMailAddresses(string address, bool opens)
    {
        using var world = new TestWorld();

        Assert.Equal(opens, Device.OpenAddress(address));
        Assert.Equal(opens ? [address] : [], world.OpenedAddresses);
    }
}
