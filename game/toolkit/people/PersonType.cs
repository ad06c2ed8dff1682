namespace Airport;

/// <summary>Who somebody is. Only Wumpo (Loffa, the heroine) and Kavuk move like children.</summary>
public enum PersonType
{
    Wumpo, Kavuk, Leonard, Josie, Louie, Archie, Matilda, Mark, Cat, BlackCat, Denis, Fox, Hamster, Mama, Papa,
}
